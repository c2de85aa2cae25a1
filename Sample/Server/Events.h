// What the kinds of events share. Every event of the sample world begins with the player's first day, and
// most of them begin anew when their days are over.
#pragma once
#include "Sample/Server/Periods.h"

namespace Sample {
// One event as it stands for the player of a call.
struct RunningEvent {
  Call& call;
  int id;

  explicit RunningEvent(Call& call) : call(call), id(int(call.Number("event_id"))) {}
  RunningEvent(Call& call, int id) : call(call), id(id) {}

  Engine::Value& Kept(const std::string& key) const;
  int Day() const;     // of its present round, from 1
  int Visits() const;  // the days of this round on which the player has come
  Period Round() const;
  bool IsOver() const { return Close() <= call.now; }  // for good: others begin anew
  Engine::DateTime Open() const { return Round().open; }
  Engine::DateTime Close() const { return Round().close; }
  // How often he has taken something of it.
  int Taken(const std::string& kind, int64_t number = 0) const;
  void Take(const std::string& kind, int64_t number = 0, int64_t times = 1) const;
  // How far he has come in what a mission's row names as its "measure". After the last day it stays so.
  int64_t Progress(const Engine::Value& mission) const;
  bool IsAchieved(const Engine::Value& mission) const;
  // Gives the gift of a row, and lists it in the reply.
  void Grant(const Engine::Value& gift, int64_t times = 1, const char* list = "AddGift") const;
  // Pays for an offer and gives its gift; the call fails when that cannot be.
  bool Exchange(const Engine::Value& offer, int64_t number, int64_t times) const;
  void Refuse() const { call.Refuse("受け取れる報酬がありません"); }
  void Settle() const;               // keeps what is reached now: the last day is over
  Engine::DateTime LastDay() const;  // from then on rewards can only be received
  void SendPeriods() const;          // the same, counted in days
  Engine::DateTime LastMoment() const { return LastDay().AddSeconds(-1); }  // where its date is shown
  void Send() const;  // its page, and the marks of all events
  Engine::Value::Map& Master() const { return call.reply["MasterData"].EditMap(); }
  Engine::Value::Map& User() const { return call.reply["UserData"].EditMap(); }

 private:
  int Days() const;
};

// How the events of one type fill their page, which gifts wait there, and whether the player is through with
// it. What still waits when an event ends comes by mail.
struct EventKind {
  using Fill = void (*)(const RunningEvent&);
  using Gifts = Engine::Value::List (*)(const RunningEvent&);
  using Question = bool (*)(const RunningEvent&);
  // `waits`: something else does. `end` settles what is still open, before the mail is written.
  EventKind(int type, Fill fill, Gifts due = nullptr, Question isDone = nullptr, Question waits = nullptr,
            void (*end)(const RunningEvent&) = nullptr);
};

// The rows of a table, each with the id of the event.
Engine::Value::List RowsOf(const RunningEvent& event, const char* table);
Content::List ReceivedLoginDays(Call& call);
void SendEventMarks(Call& call);           // for the home screen
void SendBeginnerMissionHint(Call& call);  // in every reply: one without it hides the panel at home
}  // namespace Sample
