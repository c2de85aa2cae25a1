// One pass through the assistant's chores, and what a chore does its work with. An interruption lets the
// request that is on its way finish and be logged, and stops the run at its next pause or request.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/UserAssistantLog.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

class AssistantRun {
 public:
  using Ref = std::shared_ptr<AssistantRun>;
  using Line = UserAssistantLog::Line;
  explicit AssistantRun(std::shared_ptr<AssistantDesk> desk) : _desk(std::move(desk)) {}

  // Whether it came to its end. The report is sent in any case.
  static Engine::Task<bool> Execute(Ref run, int assistType);
  void Interrupt() { _interruption.Cancel(); }
  Engine::Event<Line> OnLine;

  // ---- for the chores
  void AddMessageAndLog(Line line);
  void Say(std::string message) { AddMessageAndLog({_choreName, std::move(message)}); }
  void ShowRewards(std::vector<GiftData> gifts) { AddMessageAndLog({_choreName, {}, std::move(gifts)}); }
  Engine::Seconds Pause() const { return Engine::Seconds(_desk->WaitTime, _interruption.token()); }
  Engine::Task<APIResult> Ask(std::string controller, std::string operation,
                              Engine::Value::Map parameters = {},
                              NetManager::ErrorPredicate onError = {}) const;
  // The same for a request that changes what the player owns.
  Engine::Task<APIResult> Do(std::string controller, std::string operation,
                             Engine::Value::Map parameters = {},
                             NetManager::ErrorPredicate onError = {}) const;

 private:
  static Engine::Task<bool> RunChores(Ref run, int assistType);
  static Engine::Task<> SendSwitches(Ref run);
  static Engine::Task<> SendLog(Ref run, int assistType);
  bool CheckDate() const;

  std::shared_ptr<AssistantDesk> _desk;
  Engine::CancelSource _interruption;
  UserAssistantLog _report;
  std::string _choreName;
};
