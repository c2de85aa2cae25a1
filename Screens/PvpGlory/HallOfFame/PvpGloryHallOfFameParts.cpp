/*
 * Draws a ranker's card and decides which follow buttons the viewer gets. Init fills the card from
 * the rival and leaves the buttons to ShowButtons, which weighs the viewer's type, her present
 * follow and her open requests. Shown and hidden states are both set on each call, so a card can
 * be filled again with another ranker. The buttons merely call the given actions with the rank.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameParts.h"

#include "Screens/PvpGlory/HallOfFame/PvpGloryPlateCountView.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlayerFavoriteIcon.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/Icon/PvpRankPlate.h"
#include "Scripts/Common/UI/PanelValueView.h"

using namespace Engine;

FIELDS_IN(PvpGloryHallOfFameParts, Component, _imageBG, _rankPlate, _icon, _textName, _totalPower,
          _rootYourself, _rootFollowing, _rootFollowerCounts, _rootCannotFollow, _rootMutualCaption,
          _rootCommonCaption, _mutualCount, _commonCount, _buttonMutual, _buttonCommon, _buttonCancelRequest)

void PvpGloryHallOfFameParts::Init(const PvpGloryRival& rival, const Viewer& viewer, const Actions& actions) {
  const bool isSelf = UtilPvpGlory::IsSelf(rival.user_id);
  _rankPlate->Show(rival.rank);
  _icon->Set(rival.user_id, rival.favorite_unit_id, rival.favorite_frame_id, rival.guild_id);
  _textName->text = rival.name;
  _totalPower->SetStatus(rival.total_power);
  _imageBG->color = isSelf ? ColorSelf : Color();
  _rootYourself->SetActive(isSelf);
  _rootFollowing->SetActive(rival.user_id == viewer.following.user_id);
  // An NPC can't be followed, so the note saying so takes the place of the follower counts.
  _rootFollowerCounts->SetActive(!rival.IsNpc());
  _rootCannotFollow->SetActive(rival.IsNpc());
  _mutualCount->Set(rival.mutual_follower_count, rival.mutual_follower_max);
  _commonCount->Set(rival.common_follower_count, rival.common_follower_max);
  ShowButtons(rival, viewer, actions);
}
// A common follow may still be raised to a mutual one.
void PvpGloryHallOfFameParts::ShowButtons(const PvpGloryRival& rival, const Viewer& viewer,
                                          const Actions& actions) {
  const bool isRanker = viewer.type == ViewType::Ranker, isFollower = viewer.type == ViewType::Follower;
  const bool isRequested = viewer.requests.Find(&UserPvpGloryFollowRequest::user_id, rival.user_id);
  _rootMutualCaption->SetActive(isRanker);
  _rootCommonCaption->SetActive(isRanker);
  // An open request swaps the mutual button for the one that cancels it; the common button stays.
  _buttonMutual->object()->SetActive(!isRanker && !isRequested);
  _buttonCommon->object()->SetActive(!isRanker);
  _buttonCancelRequest->object()->SetActive(isRequested);
  // For a ranker who is no NPC, a viewer without a follow can press both buttons, one with a
  // common follow only the mutual button, and one with a mutual follow neither.
  _buttonMutual->interactable =
      !rival.IsNpc() && (!isFollower || viewer.following.follow_type == UtilPvpGlory::FOLLOW_TYPE_COMMON);
  _buttonCommon->interactable = !rival.IsNpc() && !isFollower;
  // bind_front copies the action and the rank, so the handlers stay valid after the caller's local
  // `actions` and the rival's record are gone.
  _buttonMutual->OnlyOnClick(this, std::bind_front(actions.onMutualFollow, rival.rank));
  _buttonCommon->OnlyOnClick(this, std::bind_front(actions.onCommonFollow, rival.rank));
  _buttonCancelRequest->OnlyOnClick(this, std::bind_front(actions.onCancelMutualRequest, rival.rank));
}
