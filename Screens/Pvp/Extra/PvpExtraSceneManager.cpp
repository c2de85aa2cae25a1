#include "Screens/Pvp/Extra/PvpExtraSceneManager.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenEnums.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/GiftPack/ShopNavigation.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Global/GlobalResourcesView.h"
#include "Screens/Pvp/Extra/Final/PvpExtraFinalView.h"
#include "Screens/Pvp/Extra/PvpExtraQualifyView.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;

FIELDS_IN(PvpExtraSceneManager, PvpScreen, _rootPvpExtraTop, _textNotJoined, _rootJoined, _rootFinalWaiting,
          _qualifyView, _finalView, _buttonBack, _buttonMarket, _buttonQualify, _buttonFinal,
          _buttonPastRanking, _textSeason, _textQualifyClose, _textQualifyName, _textFinalName,
          _textPhaseName, _textFinalRestTime, _textFinalOpenDate, _imageFavoriteUnit, _imageRankIcon, _place)
REGISTER ScreenTemplate<PvpExtraSceneManager>(ScreenName::PvpExtra);

namespace ExtraPhase = AppConstData::Pvp::ExtraPhase;
static constexpr auto MODE_KEY = "PvpExtraMode";

Task<APIResult> PvpExtraSceneManager::Request(std::string operation, NetManager::Parameters parameters) {
  const APIResult reply = co_await Server::Change("PvpExtra", operation, parameters).With(token());
  Records.ReadAPIResult(reply);
  co_return reply;
}
void PvpExtraSceneManager::OnRewardReceived() {
  _qualifyView->UpdateQualifyRewardBadge();
  SetupGlobalButtons();
}
Task<> PvpExtraSceneManager::ReturnTo(SceneParameters parameters) {
  return ScreenFlows::Open(ScreenName::PvpExtra, std::move(parameters), ScreenFlows::How::Single);
}

Task<> PvpExtraSceneManager::Init(SceneParametersPtr parameters) {
  _parameters = parameters;
  Enter("グランプリ", "PvpExtra");
  SoundManager::Inst()->PlayHomeBGM();
  BindButtons();
  _qualifyView->Init(this);
  _finalView->Init(this);
  // Also for those who begin with another view: she is there when they come to the first one.
  Common::Inst()->AssetLoader->UnitIllust.AttachUnitImage(
      _imageFavoriteUnit, UserData::Inst().USER_STATUS->favorite_unit_id, token());
  const int mode = parameters->GetValue(MODE_KEY, PVP_EXTRA_MODE_TOP);
  const int before = parameters->Take<int>("BeforeRankID"), after = parameters->Take<int>("AfterRankID");
  if (mode == PVP_EXTRA_MODE_QUALIFY) co_return co_await InitQualify(before, after);
  co_await Request("index");
  ShowTop();
  if (mode == PVP_EXTRA_MODE_FINAL) co_await OpenFinal(_finalView->OnBest64());
}
void PvpExtraSceneManager::SetupGlobalButtons() {
  PvpScreen::SetupGlobalButtons();
  if (_qualifyView->object()->active())
    ShowCounters({{.ItemId = ItemId::PVP_EXTRA_COIN}});
  else
    Common::Inst()->GlobalMenu()->ResourcesView->object()->SetActive(false);
}
void PvpExtraSceneManager::BindButtons() {
  _buttonBack->OnlyOnClick(this, [this] {
    if (_qualifyView->object()->active())
      ShowTop();
    else
      GoBack(ScreenName::Field).Forget();
  });
  _buttonMarket->OnlyOnClick(
      this, [] { return ShopNavigation::OpenMarket(AppConstData::Market::Category::ARENA); });
  _buttonQualify->OnlyOnClick(this, [this] { return InitQualify(0, 0); });
  _buttonFinal->OnlyOnClick(this, [this] { return OpenFinal(_finalView->OnBest64()); });
  _buttonPastRanking->OnlyOnClick(this, [this] { return OpenFinal(_finalView->OnChampion()); });
}
void PvpExtraSceneManager::ShowView(int mode) {
  _parameters->SetValue(MODE_KEY, mode == PVP_EXTRA_MODE_QUALIFY ? mode : PVP_EXTRA_MODE_TOP);
  _rootPvpExtraTop->SetActive(mode == PVP_EXTRA_MODE_TOP);
  _qualifyView->object()->SetActive(mode == PVP_EXTRA_MODE_QUALIFY);
  _finalView->object()->SetActive(mode == PVP_EXTRA_MODE_FINAL);
  _buttonMarket->object()->SetActive(mode != PVP_EXTRA_MODE_FINAL);
  SetupGlobalButtons();
}
Task<> PvpExtraSceneManager::InitQualify(int beforeRankID, int afterRankID) {
  co_await Request("getQualifyData");
  ShowView(PVP_EXTRA_MODE_QUALIFY);
  _qualifyView->UpdateUIQualify(beforeRankID, afterRankID);
}

Task<> PvpExtraSceneManager::OpenFinal(Task<> load) {
  co_await load;
  ShowView(PVP_EXTRA_MODE_FINAL);
}

void PvpExtraSceneManager::ShowTop() {
  ShowView(PVP_EXTRA_MODE_TOP);
  auto& status = *UserData::Inst().USER_STATUS;
  auto& season = Records.Season;
  if (season.season_id < 1)
    return Tell("確認", "グランプリは現在開催していません").Then(this, [this] {
      return GoBack(ScreenName::Field);
    });
  _textSeason->text = Format("シーズン {0}", season.season_id);
  _textQualifyClose->text = Format("{0:yyyy/MM/dd HH:mm}", season.close_qualify.AddSeconds(-1));
  _textQualifyName->text = _textFinalName->text = status.name;
  ShowPlace();
  ShowPhase();
}
void PvpExtraSceneManager::ShowPlace() {
  auto& own = Records.UserRanking;
  _textNotJoined->SetActive(own.rank < 1);
  _rootJoined->SetActive(own.rank >= 1);
  if (own.rank < 1) return;
  _place->Show(own.rank);
  ImageAttach::Load(_imageRankIcon, ImageAttach::Hide::COLOR,
                    Format(MstPvpExtraRank::ICON_PATH, own.rank_id));
}
void PvpExtraSceneManager::ShowPhase() {
  auto& season = Records.Season;
  const bool isFinalOpen = season.phase > ExtraPhase::EXTRA_PHASE_QUALIFY;
  _buttonQualify->interactable = season.phase >= ExtraPhase::EXTRA_PHASE_QUALIFY;
  _buttonFinal->interactable = isFinalOpen;
  _textPhaseName->text = isFinalOpen ? season.phase_name : "";
  _rootFinalWaiting->SetActive(season.phase == ExtraPhase::EXTRA_PHASE_QUALIFY);
  if (season.phase != ExtraPhase::EXTRA_PHASE_QUALIFY) return;
  _textFinalOpenDate->text = Format("開催日時 {0:yyyy/MM/dd}", season.open_final_tournament);
  CountDown(_textFinalRestTime, season.open_final_tournament, [](TimeSpan left) {
    return "開催まで\n" + (left == TimeSpan() ? "00:00"
                           : left.Days()      ? TimeSpanExtensions::ToDaysHoursString(left)
                                              : TimeSpanExtensions::ToHoursMinutesString(left));
  });
}
