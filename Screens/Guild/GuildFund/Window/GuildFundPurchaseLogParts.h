// A member whose purchase counts for the project bonus, and for how much longer.
#pragma once
#include "Engine/Engine.h"

struct GuildFundPurchaseLog;
class GuildMemberView;

class GuildFundPurchaseLogParts : public Engine::Component {
 public:
  HAS_FIELDS
  // Rounded up: to hours from a day on, else to minutes, of which one is always left.
  static Engine::TimeSpan ShownTimeLeft(Engine::TimeSpan left);
  void Init(const GuildFundPurchaseLog& purchase);

 private:
  Engine::Ptr<GuildMemberView> _member;
  Engine::Ptr<Engine::Label> _textTime24, _textTimeDay, _textTimeHour;
  Engine::Ptr<Engine::SceneObject> _objRootDayLimit;
};
