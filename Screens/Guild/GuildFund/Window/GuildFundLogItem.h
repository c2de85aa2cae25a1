// One investment in a log: who, when and how much.
#pragma once
#include "Engine/Engine.h"

struct GuildFundLog;

class GuildFundLogItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const GuildFundLog& log);

 protected:
  virtual const char* FormerMemberName() const;

 private:
  Engine::Ptr<Engine::Label> _textName, _textDate, _textTime, _textDetail;
};

// The same on the fund's screen.
class GuildFundLogParts : public GuildFundLogItem {
 protected:
  const char* FormerMemberName() const override { return "グループメンバー"; }
};
