// What the assistant's windows and runs share while her menu is open: her chores, switches and last reports.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Const/MissionConst.h"

class APIResult;

ENUM(AssistID, SendGoodToTotalPowerRanker = 1, SendAndReceiveFriendPoint, ReceivePvpHighReward,
     SendGoodToHotel, PlayGuildHuntQuickBattle, PlayAutoLabyrinth, PlayAutoSugoroku)

struct MstAssistant {
  int assist_id = 0, release_vip_level = 0, release_area_id = 0, release_stage_id = 0;
  int contents_type = 0;  // the kind of run that it belongs to
  std::string contents_name, contents_detail;
  FIELDS(assist_id, release_vip_level, release_area_id, release_stage_id, contents_type, contents_name,
         contents_detail)

  bool IsUnlocked() const;
  std::string UnlockText() const;  // all that it asks for, met or not
};

struct UserAssistant {
  static constexpr int SWITCH_COUNT = 3;
  std::string execute_on;  // a character for each chore of the work run; "0" is off
  std::string log_quick_json, log_field_json;
  FIELDS(execute_on, log_quick_json, log_field_json)
  bool IsChanged = false;  // the server has not heard of the switches yet

  static int SwitchOf(int assistId) { return assistId - int(AssistID::PlayGuildHuntQuickBattle); }
  bool IsOn(int index) const { return size_t(index) < execute_on.size() && execute_on[size_t(index)] != '0'; }
  void SetExecuteOn(int index, bool isOn);
  std::string& LogJson(int assistType) {
    return assistType == AssistantConst::ASSIST_TYPE_QUICK ? log_quick_json : log_field_json;
  }
};

struct AssistantDesk {
  std::vector<MstAssistant> MstAssistantList;
  ::UserAssistant UserAssistant;
  float WaitTime = 1;  // between the lines of a run
  Engine::DateTime InitTime;

  static AssistantDesk Of(const APIResult& reply);
  std::vector<MstAssistant> ChoresToRun(int assistType) const;  // unlocked and switched on, in their order
};
