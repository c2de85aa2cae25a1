// What all pages of the recruiting screen share: the two draw buttons, how a draw is paid, the draw itself
// and the way from its presentation over the results back to the page.
#pragma once
#include "Screens/Gacha/GachaResult.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/GachaConst.h"

class GachaBonusGaugeView;
class GachaDrawButton;
class GachaSceneManager;
class GachaSequence;

class GachaPageBase : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int GACHA_TYPE_SINGLE = 1, GACHA_TYPE_MULTIPLE = 2;
  static std::string AddressOf(GachaConst::Category category);  // of the template
  static Engine::Task<> ChangeSceneToShop(int menuIndex, int subIndex);
  bool IsPlayingGachaSequence = false;  // until the player has left the results

  // Each kind calls this one, and then `UpdateUI` once it has what it needs.
  virtual Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID);
  virtual void UpdateUI();
  void SetUIActive(bool on) { _rootUI->SetActive(on); }

 protected:
  virtual void OnClickDrawGacha(MstGacha gacha);
  virtual void OnClickProbability() { OpenProbability().Forget(); }
  virtual bool MayUseMainItem(const MstGacha&) const { return true; }
  virtual bool ShowsGems() const { return true; }                // in the header, even if it takes none
  virtual std::string RemainingCountText() const { return ""; }  // for the results
  virtual void OnStartGachaSequence() {}
  virtual void OnEndGachaSequence() {}

  void SetUnitIdToUnitDetailButton(int unitId);
  void SetDrawButtonsGrayOut(bool isActive);
  const MstGacha* FindGacha(int gachaType) const;
  const MstGacha& FirstGacha() const;

  Engine::Ptr<GachaSceneManager> _gachaSceneManager;
  MstGachaPage _mstGachaPage;
  Engine::Ptr<Engine::Button> _buttonUnitDetail;

 private:
  Engine::Ptr<GachaDrawButton> ButtonOf(int gachaType) const;
  void UpdateHeader();
  Engine::Task<> OpenProbability();
  bool OpenAttentionDialogIfNeeded(const MstGacha& gacha);
  Engine::Task<> DrawGacha(MstGacha gacha);
  Engine::Task<APIResult> RequestDraw(int gachaID);
  void ApplyDraw(const APIResult& reply);
  Engine::Task<> PlayGachaSequence(std::vector<UserGachaResult> results);
  Engine::Task<> ShowResults(std::vector<UserGachaResult> results, int gachaType);
  void ClearPresentation();
  Engine::Task<> BackFromResult();

  Engine::Ptr<Engine::SceneObject> _rootUI;
  Engine::Ptr<Engine::Label> _textGachaTitle, _textGachaDetail;
  Engine::Ptr<GachaDrawButton> _buttonDrawOnce, _buttonDraw10Times;
  Engine::Ptr<Engine::Button> _buttonProbability;
  Engine::Ptr<GachaBonusGaugeView> _bonusGaugeView;  // none on pages without a gauge
  bool _isEnableButtonGacha = true;
  Engine::Ptr<GachaSequence> _gachaSequence;
  Engine::Ptr<GachaResult> _gachaResult;
};
