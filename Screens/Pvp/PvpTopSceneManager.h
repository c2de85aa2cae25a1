// The arena's hub: a panel for each of the normal league, the high league, the star stage and the survival
// stage.
#pragma once
#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

class PvpTopContent;

class PvpTopSceneManager : public PvpScreen {
 protected:
  HAS_FIELDS
  Engine::Task<> Init(SceneParametersPtr) override;

 private:
  void BindButtons();
  static void OpenInSeason(ScreenName mode, int contentId, const Engine::Ptr<PvpTopContent>& panel);
  void ShowNormal(const APIResult& season);
  void ShowHigh(const APIResult& season);
  void ShowGlory(const APIResult& season);
  void ShowSurvival(const APIResult& announced);

  Engine::Ptr<PvpTopContent> _normalContent, _highContent, _gloryContent, _survivalContent;
  Engine::Ptr<Engine::Button> _btnNormal, _btnNormalSquare, _btnHigh, _btnHighSquare, _btnGlory,
      _btnGlorySquare, _btnSurvival, _btnSurvivalSquare, _btnReturn;
  Engine::Ptr<Engine::Label> _textNormalRanking, _textNormalBattleCount, _textHighRanking, _textHighAddCoin;
  Engine::Ptr<Engine::SceneObject> _rootBadgePvp, _rootBadgePvpHigh, _rootBadgePvpGlory,
      _rootBadgePvpSurvival, _maskBtnHigh, _maskBtnGlory, _maskBtnSurvival, _objRewardUpBalloon;
};
