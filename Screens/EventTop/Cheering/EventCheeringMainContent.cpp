#include "Screens/EventTop/Cheering/EventCheeringMainContent.h"

#include "Screens/EventTop/Cheering/EventCheeringCamp.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Reward/RewardListView.h"
#include "Scripts/Const/ConstPictures.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace EventCheeringConst;

FIELDS_IN(EventCheeringCampRankView, Component, _imageRank, _textRank)
FIELDS_IN(EventCheeringMainContent, Component, _canvasGroup, _btnLeaderSocial, _rootLeaderSocialOnEventOpen,
          _rootLeaderSocialOnEventExtensionTime, _rootCharaNamePlate, _imageBg, _imageLeader, _imageChrs,
          _imageCampLogo, _sliderUserPoint, _campPlates, _textLeaderName, _textHashtag, _textMyPoints,
          _textTotalPoints, _textPointsSoFar, _textUserPoint, _markReceivable, _campRankView,
          _rootUserPointMissionReward)

static constexpr const char *PATH_BG = "Bg/common/bg_{0}.png",
                            *PATH_CHARAS =
                                "ScreenPrefab/EventTop/EventCheering/Texture/vtuber_chr_img{0:D2}.png";
static constexpr int BG_BEFORE_FIRST_CAMP = 900001;
static constexpr float FADE_SECONDS = .2f;

void EventCheeringCampRankView::Set(int rank) {
  _textRank->text = rank > RANK_TOP_3 ? std::to_string(rank) : "";
  if (rank < 1) return ImageAttach::Clear(_imageRank, ImageAttach::Hide::COLOR);
  ImageAttach::Load(_imageRank, ImageAttach::Hide::COLOR,
                    Format(PATH_RANK_ICON, RANK_ICON_SPRITE[std::min(rank - 1, RANK_TOP_3)]));
}

void EventCheeringMainContent::Show(int campId, const APIResult& reply, bool isPlayFade) {
  UpdateSelectedCampView(campId);
  MstEventCheeringLeader leader;
  ReadReply(reply["MasterData"], {"MstEventCheeringLeader", leader});
  _textLeaderName->text = leader.name;
  _textHashtag->text = leader.hashtag_x;
  _btnLeaderSocial->OnlyOnClick(this, [url = leader.url_x] { OpenSocial(url); });
  UpdatePoints(reply["EventCheering"]);

  _fade.Kill();
  _canvasGroup->alpha = isPlayFade ? 0 : 1;
  if (!isPlayFade) return;
  _fade = Animate(this, 0.f, 1.f, FADE_SECONDS, [this](float alpha) { _canvasGroup->alpha = alpha; });
  _fade.SetEase(Ease::IN_CUBIC).SetClock(Clock::UNSCALED);
}
void EventCheeringMainContent::UpdateSelectedCampView(int campId) {
  for (auto& plate : _campPlates) plate->color = EventCheeringCamp::ColorOf(ARRAY_CAMP_COLOR_PLATE, campId);
  _sliderUserPoint->color = EventCheeringCamp::ColorOf(ARRAY_CAMP_COLOR_GAUGE, campId);
  ImageAttach::Load(_imageBg, ImageAttach::Hide::NONE, Format(PATH_BG, BG_BEFORE_FIRST_CAMP + campId));
  ImageAttach::Load(_imageLeader, ImageAttach::Hide::NONE, Format(PATH_IMAGE_LEADER, campId));
  ImageAttach::Load(_imageCampLogo, ImageAttach::Hide::NONE, Format(PATH_CAMP_LOGO, campId));
  ImageAttach::Load(_imageChrs, ImageAttach::Hide::NONE, Format(PATH_CHARAS, campId));
  ShowNamePlate(campId).Forget();
}
Task<> EventCheeringMainContent::ShowNamePlate(int campId) {
  const auto plate = co_await OrWithout(AssetCatalogManager::Inst()->LoadAssetAsync<Ptr<SceneObject>>(
      Format(PATH_TEMPLATE_CHARA_NAME_PLATES, campId), token()));
  _rootCharaNamePlate->DestroyChildren();
  if (plate) plate->Clone(_rootCharaNamePlate)->SetActive(true);
}
void EventCheeringMainContent::UpdatePoints(const APIResult& eventCheering) {
  const APIResult mission = eventCheering["UserEventCheeringMission"],
                  camp = eventCheering["UserPublicEventCheering"];
  const int64_t points = mission["clear_count"].Or(int64_t(0)),
                target = mission["clear_condition"].Or(int64_t(0));
  _textMyPoints->text = Format("{0:N0}", points);
  _textTotalPoints->text = Format("{0:N0}", camp["UserEventCheeringTotalPoint"].Or(int64_t(0)));
  _campRankView->Set(camp["CampRank"].Or(0));
  _textPointsSoFar->text = Format("{0:N0}", std::min(points, target));
  _textUserPoint->text = Format("/{0:N0}", target);
  _markReceivable->SetActive(target > 0 && points >= target && mission["receive_mission_id"].Or(0) == 0);
  _sliderUserPoint->fillAmount = target > 0 ? std::min(float(points) / float(target), 1.f) : 0;
  _rootUserPointMissionReward->Init(mission["gift_list"].Rows<GiftData>(), IconSize::LINE);
}
void EventCheeringMainContent::SetLeaderSocialBtnRoot(bool isOnEventOpen) {
  _btnLeaderSocial->object()->SetParent(isOnEventOpen ? _rootLeaderSocialOnEventOpen
                                                      : _rootLeaderSocialOnEventExtensionTime);
}
