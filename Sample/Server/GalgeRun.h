// A player's way through the memorial story in play. It is stored as the tables that the client is sent.
#pragma once
#include "Sample/Server/GalgeStory.h"
#include "Scripts/Const/GalgeConst.h"

namespace Sample {
class GalgeRun {
 public:
  using EventStatus = GalgeConst::EventStatus;
  using ReceivedStatus = GalgeConst::ReceivedStatus;
  static std::optional<GalgeRun> Of(Call& call, int64_t galgeId);  // none unless that story is in play
  static GalgeRun Begin(Call& call, GalgeStory story);             // in place of any other
  static void End(Call& call, int64_t galgeId);
  static Content::Map StateOf(Call& call, int galgeId);  // of any story
  static ReceivedStatus Received(Call& call, int galgeId);
  static Content::List ReceivedRewardIds(Call& call, const GalgeStory& story);

  const GalgeStory& Story() const { return _story; }
  int Step() const;            // of the event in play, else of the next one
  EventStatus Status() const;  // NONE while the day is open
  int PosId() const;           // of the event in play
  Engine::Value Position() const { return _story.PositionAt(Step(), PosId()); }
  int Stamina() const { return Stored("UserGalgeData")["stamina"].Or(0); }
  const Engine::Value& Stored(std::string_view table) const;

  bool Choose(int posId, EventStatus status);  // false when nothing is there, or the stamina does not suffice
  void Conclude(EventStatus status = EventStatus::CLEAR);  // takes the stamina that the event costs
  void Heal(int stamina);
  void AddHelper(int unitId);
  void DrawCatalysts();
  void AddCatalyst(int catalystId);
  Content::List WinLive();  // the rewards, when it is won for the first time
  void Send();

 private:
  GalgeRun(Call& call, GalgeStory story) : _call(&call), _story(story) {}
  Engine::Value& Edit(const char* table);
  const Engine::Value& LastChoice() const;

  Call* _call;
  GalgeStory _story;
};
}  // namespace Sample
