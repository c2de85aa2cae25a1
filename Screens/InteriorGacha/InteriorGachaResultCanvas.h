// The result of a draw of interiors: boxes drop in and open one after the other. From here one draws again.
#pragma once
#include "Screens/InteriorGacha/InteriorGachaControls.h"
#include "Scripts/Common/GiftData.h"

class InteriorGachaDrawEffectSequence;

class InteriorGachaResultCanvas : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const InteriorGachaPrices& prices, Engine::Action<HotelConst::InteriorGacha> drawGacha,
            Engine::Action<> onClose);
  Engine::Task<> UpdateView(GiftData::AddAndSend result);
  Engine::Ptr<InteriorGachaControls> Controls() const { return _controls; }

 private:
  Engine::Ptr<InteriorGachaDrawEffectSequence> _interiorGachaDrawEffectSequence;
  Engine::Ptr<InteriorGachaControls> _controls;
  Engine::Ptr<Engine::SceneObject> _rootGachaResultOnce, _rootGachaResultTenTimes;
  Engine::Ptr<Engine::Button> _btnOutSideCanvas, _btnClose;
};
