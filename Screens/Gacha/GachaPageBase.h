// What all pages of the recruiting screen share: the two draw buttons, how a draw is paid, the draw itself
// and the way from its presentation over the results back to the page.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Gacha/GachaDrawButton.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/Network/APIResult.h"

class GachaSceneManager;
class ScreenChanger;
struct UserGachaResult;

class GachaPageBase : public Engine::Component {
 public:
  enum { GACHA_TYPE_SINGLE = 1, GACHA_TYPE_MULTIPLE };
  struct RepeatViewData {  // for the results: the button that was pressed, and what it costs
    Engine::Ptr<GachaDrawButton> Button;
    std::string GachaSelectRemainingCountText;
  };
  bool IsPlayingGachaSequence = false;

  virtual void Dispose() {}
  virtual Engine::Task<> Init(Engine::Ptr<GachaSceneManager> gachaSceneManager, int pageID);
  virtual void SetUIActive(bool on) { _rootUI->SetActive(on); }
  virtual void UpdateUI() {}
  bool OpenAttentionDialogIfNeeded(
      int gachaID);  // true when something is missing, and the player was told so
  void ChangeSceneToShop(int menuIndex, int subIndex);

 protected:
  virtual void OpenProbability(int selectUnitID);
  virtual Engine::Task<> DrawGacha(int gachaID);
  virtual void OnStartGachaSequence() {}
  virtual void OnEndGachaSequence() {}
  virtual RepeatViewData CreateRepeatViewData(Engine::Ptr<GachaDrawButton> button) { return {button, ""}; }
  virtual void UpdateBonusGauge(bool) {}

  void OnClickDrawGacha(int gachaID);
  static int GetRemainingFreeDrawCount(int gachaID);
  void OpenItemShortageAttentionDialog(const MstGacha& mstGacha, const std::string& shortageItemName);
  void SetUnitIdToUnitDetailButton(int unitId);
  Engine::Task<> PlayGachaSequence(APIResult result);
  Engine::Task<> BackFromResult();
  static const MstGacha* Find(int gachaID);

  Engine::Ptr<GachaDrawButton> _buttonDrawOnce, _buttonDraw10Times;
  Engine::Ptr<Engine::Button> _buttonUnitDetail;
  Engine::Ptr<Engine::SceneObject> _rootUI;
  Engine::Ptr<GachaSceneManager> _gachaSceneManager;
  int _pageID = 0;
  const MstGacha *_mstGachaOnce = nullptr, *_mstGacha10Times = nullptr;

 private:
  Engine::Task<Engine::Picture> ShowNewUnits(std::vector<UserGachaResult> results);
  bool _isEnableButtonGacha = true;
  Engine::Ptr<Engine::SceneObject> _objectGachaSequence, _objectGachaResult;
};
