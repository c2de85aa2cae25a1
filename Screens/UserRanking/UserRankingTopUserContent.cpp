#include "Screens/UserRanking/UserRankingTopUserContent.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowRewards.h"

using namespace Engine;

COMPONENT(UserRankingTopUserContent)
FIELDS_IN(UserRankingTopUserContent, UserRankingPlayerView, _infoButton, _likeButton, _likeGroup,
          _likedCountGroup, _textLikedCount)

void UserRankingTopUserContent::Init(MenuEnum menu, const UserRankingData& entry, bool isAllServers) {
  ShowEntry(menu, entry);
  _infoButton->OnlyOnClick(this, [userId = entry.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _likeGroup->SetActive(menu == MenuEnum::TOTAL_POWER && !isAllServers);
  _likedCountGroup->SetActive(entry.user_id == UserData::Inst().USER_STATUS->user_id);
  _textLikedCount->text = std::to_string(entry.liked);
  _likeButton->interactable = entry.can_like == 1;
  _likeButton->OnlyOnClick(this, [this, entry] { return OnClickLikeBtn(entry); });
}
Task<> UserRankingTopUserContent::OnClickLikeBtn(UserRankingData entry) {
  const APIResult reply = co_await UserRankingAPI::AddLiked(entry.user_id).With(token());
  _textLikedCount->text = std::to_string(entry.liked + 1);
  _likeButton->interactable = false;
  if (auto gifts = GiftData::SetGiftDataListFromAPIResultList(reply["AddGift"]); !gifts.empty())
    ShowRewards({.added = std::move(gifts)}, {.Title = "受け取り完了"});
}
