// A line of the group's news board: the heading of a day, or what a member did.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UserData/Guild.h"

struct GuildLogView {
  bool IsDate = false;
  GuildLog Log;  // of a heading: the first of its day
  static std::vector<GuildLogView> WithHeadings(const std::vector<GuildLog>& logs);
};

class GuildLogParts : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildLogView& entry);

 private:
  Engine::Ptr<Engine::SceneObject> _rootDate, _rootLog;
  Engine::Ptr<Engine::Label> _textDate, _textName, _textTime, _textDetail;
};
