// The passes for 7 and for 30 days, with the effects that both grant.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/ViewPool.h"

class Countdown;
class GiftPackLicenseContinuousItem;
class GiftPackPurchaseButton;
class GiftPackSceneManager;
class MstGiftPack;

class GiftPackLicenseContinuous : public Engine::Component {
 public:
  HAS_FIELDS
  struct Effect {
    int number = 0;  // in the list, from 1
    std::string name, value;
  };
  // Those without a definition are left out.
  static std::vector<Effect> EffectsOf(const MstGiftPack& pass,
                                       const Table<MstUserSubscription>& definitions);

  void Init(Engine::Ptr<GiftPackSceneManager> shop);

 private:
  void ShowEffects(const std::vector<Effect>& effects, bool isActive);

  Engine::Ptr<Engine::SceneObject> _body;
  Engine::Ptr<GiftPackPurchaseButton> _buttonWeek, _buttonMonth;
  Engine::Ptr<Countdown> _countdown;
  Engine::Ptr<GiftPackLicenseContinuousItem> _effectTemplate;
  Engine::Ptr<Engine::Button> _buttonInfo;

  ViewPool<GiftPackLicenseContinuousItem> _effectRows;
};
