#include "Screens/TheaterRoom/Tabs/TheaterCharacterTabEntryPoint.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/TheaterRoom/TheaterRoomSharedSceneComponents.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterCategoryView.h"
#include "Screens/TheaterRoom/UIComponents/Character/CharacterEpisodeView.h"
#include "Screens/Unit/TabMenuSwitcher.h"
#include "Screens/Unit/UnitBadgeUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenTemplate.h"
#include "Scripts/Common/Sound/SoundManager.h"

using namespace Engine;

FIELDS_IN(TheaterCharacterTabEntryPoint, Component, _categoryView, _episodeView)

REGISTER ScreenTemplate<TheaterCharacterTabEntryPoint>(ScreenName::TheaterRoom_Character);

Task<> TheaterCharacterTabEntryPoint::OnSetUp() {
  if (const int characterId = TakeParameter("CharacterId"); characterId > 0)
    co_await Run(OpenDirectly(characterId));
  else
    Run(SetCategoryView()).Forget();
}
Task<> TheaterCharacterTabEntryPoint::OpenDirectly(int characterId) {
  const int categoryId = co_await RequestCaller->GetCharacterCategoryId(characterId, token());
  if (categoryId == 0) co_return SetCategoryView().Forget();
  co_await SetDetailView(categoryId);
  _isEpisodeDirect = true;
  SetBackButtonEvent({});
}

Task<> TheaterCharacterTabEntryPoint::SetCategoryView() {
  const auto categories = co_await RequestCaller->GetCharacterCategories(_setUp.Renew(token()));
  _isEpisodeDirect = false;
  _episodeView->Refresh();
  _episodeView->object()->SetActive(false);
  _categoryView->object()->SetActive(true);
  _categoryView->Init(categories, {this, &TheaterCharacterTabEntryPoint::SetDetailView});
  SetBackButtonEvent({});
}
Task<> TheaterCharacterTabEntryPoint::SetDetailView(int categoryId) {
  const Token latest = _setUp.Renew(token());
  auto data = co_await RequestCaller->GetCharacterData(categoryId, latest);
  const int showUnitId = TakeParameter("ShowUnitId");
  ShowDetail(data, categoryId, showUnitId);
  while (data.TrustDisplayData.CanLevelUp()) {
    co_await UpdateTrustLevel(data.CharacterId, data.TrustDisplayData.TrustLevelUpAdvScript).With(latest);
    data = co_await RequestCaller->GetCharacterData(categoryId, latest);
    ShowDetail(data, categoryId, showUnitId);
    if (_isEpisodeDirect) SetBackButtonEvent({});
  }
}
void TheaterCharacterTabEntryPoint::ShowDetail(const EpisodeCharacterData& data, int categoryId,
                                               int showUnitId) {
  _categoryView->object()->SetActive(false);
  _episodeView->object()->SetActive(true);
  _episodeView->Init(showUnitId, data, {this, [this, categoryId](const EpisodeInGeneric& episode) {
                                          return PlayEpisodeProc(episode, categoryId);
                                        }});
  SetBackButtonEvent({this, &TheaterCharacterTabEntryPoint::SetCategoryView});
}

Task<> TheaterCharacterTabEntryPoint::PlayEpisodeProc(EpisodeInGeneric episode, int categoryId) {
  if (std::exchange(_isReading, true)) co_return;
  Finally done([this] { _isReading = false; });
  co_await PlayEpisode(episode);
  if (_episodeView->object()->active()) SetDetailView(categoryId).Forget();
}

Task<> TheaterCharacterTabEntryPoint::UpdateTrustLevel(int charaId, std::string story) {
  SoundManager::Inst()->StopVoice();
  co_await RequestCaller->UpdateTrustLevel(charaId).With(token());
  SceneComponents->TabMenuSwitcher->SetButtonBadge(
      SceneComponents->TabIndexOf(TheaterRoomConst::EpisodePage::Character),
      UnitBadgeUtil::CanTrustLevelUpAnyCharacter());
  PlayLevelUpStory(story).Forget();
}
// The stories of several levels take their turns in the order of the levels.
Task<> TheaterCharacterTabEntryPoint::PlayLevelUpStory(std::string story) {
  auto onEnd = co_await TakeTurnToPlay(PLAY_ADV_TRUST_EPISODE);
  Common::Inst()->AdvManager->PlayAdvOverlay(story, true, onEnd);
}
