// Draws interiors for coins. A draw puts its result in place of the window's body; on the way back the bonus
// gauge runs and pays what the draws have reached.
#pragma once
#include "Screens/InteriorGacha/InteriorGachaControls.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class InteriorGachaBonusGauge;
class InteriorGachaResultCanvas;

class InteriorGachaWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> onDrawgacha);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnBackgroundPressed() override;

 private:
  Engine::Task<> DrawGacha(HotelConst::InteriorGacha gachaId);
  static Engine::Task<APIResult> RequestDraw(HotelConst::InteriorGacha gachaId);
  Engine::Task<> Draw(HotelConst::InteriorGacha gachaId);
  Engine::Task<> HideGachaResult();
  void SetResultShown(bool isShown);
  void UpdateView();
  Engine::Task<> OpenProbabilityWindow();
  Engine::Task<> OpenGachaHistoryWindow();

  Engine::Ptr<Engine::Label> _textTitle;
  Engine::Ptr<Engine::SceneObject> _rootWindow;
  Engine::Ptr<Engine::Image> _imageBg;
  Engine::Ptr<InteriorGachaControls> _controls;
  Engine::Ptr<InteriorGachaBonusGauge> _bonusGauge;
  Engine::Ptr<InteriorGachaResultCanvas> _interiorGachaResultCanvas;
  Engine::Ptr<Engine::Button> _btnBonusDetail, _btnProbability, _btnHistory, _btnInfo, _btnClose;

  InteriorGachaPrices _prices;
  GiftData::AddAndSend _pendingBonus;  // credited, not yet shown
  Engine::Action<> _onDrawgacha;
};
