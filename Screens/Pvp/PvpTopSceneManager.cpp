#include "Screens/Pvp/PvpTopSceneManager.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Pvp/PvpTopContent.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;

FIELDS_IN(PvpTopSceneManager, PvpScreen, _normalContent, _highContent, _gloryContent, _survivalContent,
          _btnNormal, _btnNormalSquare, _btnHigh, _btnHighSquare, _btnGlory, _btnGlorySquare, _btnSurvival,
          _btnSurvivalSquare, _btnReturn, _textNormalRanking, _textNormalBattleCount, _textHighRanking,
          _textHighAddCoin, _rootBadgePvp, _rootBadgePvpHigh, _rootBadgePvpGlory, _rootBadgePvpSurvival,
          _maskBtnHigh, _maskBtnGlory, _maskBtnSurvival, _objRewardUpBalloon)
REGISTER ScreenTemplate<PvpTopSceneManager>(ScreenName::PvpTop);

using namespace AppConstData::ContentRelease::ContentID;
static constexpr auto NO_SEASON = "未開催", OUT_OF_SEASON = "開催期間外です", COMING_SOON = "coming soon...";

static bool HasBadge(const APIResult& season) { return season["badge"].Or(0) != 0; }
static std::string CloseOf(const APIResult& season, const char* none) {
  return season.IsNil() ? none : season["close"].Or("");
}

Task<> PvpTopSceneManager::Init(SceneParametersPtr) {
  SoundManager::Inst()->PlayCommonSE(SoundData::SE::SE_COMMON_TRANSITION);
  Enter("フェス", "Pvp");
  SoundManager::Inst()->PlayHomeBGM();  // who gives up a live of the arena comes here
  SetupGlobalButtons();
  BindButtons();
  const APIResult reply = co_await Server::Change("Pvp", "index").With(token());
  ShowNormal(reply["SeasonNormal"]);
  ShowHigh(reply["SeasonHigh"]);
  // The star stage opens with the high league's second season.
  ShowGlory(reply["SeasonHigh"]["season_id"].Or(0) > 1 ? reply["SeasonGlory"] : APIResult());
  ShowSurvival(reply["SeasonSurvival"]);

  if (!_rootBadgePvp->active()) UserData::Inst().IsPvpBadgeActive = false;
  if (!_rootBadgePvpHigh->active()) UserData::Inst().IsPvpHighBadgeActive = false;
  Common::Inst()->GlobalFooter()->UpdateFieldBadge();
}
void PvpTopSceneManager::BindButtons() {
  namespace Grade = AppConstData::Pvp::Grade;
  _btnReturn->OnlyOnClick(this, [this] { return GoBack(ScreenName::Field); });
  for (auto& button : {_btnNormal, _btnNormalSquare})
    button->OnlyOnClick(this,
                        [] { return ScreenFlows::Open(ScreenName::Pvp, {{"pvpGrade", Grade::NORMAL}}); });
  for (auto& button : {_btnHigh, _btnHighSquare})
    button->OnlyOnClick(this, [] {
      if (ContentLock::Admit(CONTENT_ID_PVP_HIGH))
        ScreenFlows::Open(ScreenName::PvpHigh, {{"pvpGrade", Grade::HIGH}}).Forget();
    });
  for (auto& button : {_btnGlory, _btnGlorySquare})
    button->OnlyOnClick(this,
                        [this] { OpenInSeason(ScreenName::PvpGlory, CONTENT_ID_PVP_GLORY, _gloryContent); });
  for (auto& button : {_btnSurvival, _btnSurvivalSquare})
    button->OnlyOnClick(
        this, [this] { OpenInSeason(ScreenName::PvpSurvival, CONTENT_ID_PVP_SURVIVAL, _survivalContent); });
}
void PvpTopSceneManager::OpenInSeason(ScreenName mode, int contentId, const Ptr<PvpTopContent>& panel) {
  if (!ContentLock::Admit(contentId)) return;
  if (panel->IsOpened())
    ScreenFlows::Open(mode).Forget();
  else
    Tell(OUT_OF_SEASON);
}

void PvpTopSceneManager::ShowNormal(const APIResult& season) {
  const bool isOpen = !season.IsNil();
  _btnNormal->interactable = _btnNormalSquare->interactable = isOpen;
  _rootBadgePvp->SetActive(HasBadge(season));
  _normalContent->Init(true, isOpen, "", CloseOf(season, NO_SEASON));
  if (!isOpen) return;
  _textNormalRanking->text = season["ranking"].Or("");
  _textNormalBattleCount->text = season["season_battle_count"].Or("") + "回";
}
void PvpTopSceneManager::ShowHigh(const APIResult& season) {
  const bool isOpen = !season.IsNil(), isReleased = ContentLock::IsOpen(CONTENT_ID_PVP_HIGH);
  _btnHigh->interactable = _btnHighSquare->interactable = isOpen;
  _maskBtnHigh->SetActive(!isReleased);
  _rootBadgePvpHigh->SetActive(isReleased && HasBadge(season));
  _highContent->Init(isReleased, isOpen, UserContentRelease::GetConditionContentRelease(CONTENT_ID_PVP_HIGH),
                     CloseOf(season, NO_SEASON));
  if (!isOpen) return;
  _textHighRanking->text = season["ranking"].Or("");
  _textHighAddCoin->text = season["add_coin"].Or("");
}
void PvpTopSceneManager::ShowGlory(const APIResult& season) {
  const bool isOpen = !season.IsNil(), isReleased = ContentLock::IsOpen(CONTENT_ID_PVP_GLORY);
  _maskBtnGlory->SetActive(!isReleased);
  _rootBadgePvpGlory->SetActive(isReleased && HasBadge(season));
  _gloryContent->Init(
      isReleased, isOpen,
      isOpen ? UserContentRelease::GetConditionContentRelease(CONTENT_ID_PVP_GLORY) : COMING_SOON,
      CloseOf(season, OUT_OF_SEASON));
}
void PvpTopSceneManager::ShowSurvival(const APIResult& announced) {
  const bool hasStarted = MstContentRelease::IsOpen(CONTENT_ID_PVP_SURVIVAL),
             isReleased = ContentLock::IsOpen(CONTENT_ID_PVP_SURVIVAL);
  const APIResult season = hasStarted ? announced : APIResult();
  _maskBtnSurvival->SetActive(!isReleased);
  _objRewardUpBalloon->SetActive(season["is_limited_boost"].Or(false));
  _rootBadgePvpSurvival->SetActive(isReleased && HasBadge(season));
  _survivalContent->Init(
      isReleased, !season.IsNil(),
      hasStarted ? UserContentRelease::GetConditionContentRelease(CONTENT_ID_PVP_SURVIVAL) : COMING_SOON,
      CloseOf(season, OUT_OF_SEASON));
}
