/*
 * Loads all rewards of a project once and shows those of the chosen tab. Init only notes the
 * project's id, which Prepare needs for its request, so it has to come first. After that a change
 * of tab works from the stored list without asking the server.
 */
#include "Screens/Guild/GuildFund/Window/GuildFundRewardWindow.h"

#include "Screens/Guild/GuildFund/GuildFundAPI.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(GuildFundRewardWindow)
FIELDS_IN(GuildFundRewardWindow, VantorWindow, _tab, _scrollRect, _objRareLabel, _rootRareContent,
          _objNormalLabel, _rootContent)

void GuildFundRewardWindow::Init(int projectId) { _projectId = projectId; }
Task<> GuildFundRewardWindow::Prepare(Token) {
  auto rewards = co_await GuildFundAPI::GetReward(_projectId).With(token());
  _mstGuildFundRewardList = std::move(rewards);
  _tab->OnChangeTab = [this](int index) { UpdateReward(index + 1); };
  // Fills the first tab, that of reward_id 1; it needs both the list and the handler to be in
  // place.
  _tab->ChangeTabIndex(0);
}
void GuildFundRewardWindow::UpdateReward(int rewardId) {
  _rootRareContent->DestroyChildren();
  _rootContent->DestroyChildren();
  for (auto& reward : _mstGuildFundRewardList)
    if (reward.reward_id == rewardId)
      GiftIcon::Create(reward.is_rare == 1 ? _rootRareContent : _rootContent)
          ->Init(GiftData::GiftType(reward.item_type), reward.item_id, reward.amount, reward.detail_id_1,
                 reward.detail_id_2, IconSize::GIFT);
  for (auto& [label, icons] : {std::pair(_objRareLabel, _rootRareContent), {_objNormalLabel, _rootContent}}) {
    // A heading without icons is hidden together with its empty container, so this has to follow
    // the filling.
    label->SetActive(icons->childCount() > 0);
    icons->SetActive(icons->childCount() > 0);
  }
  _scrollRect->SetVerticalNormalizedPosition(1);
}
