#include "Screens/EventTop/ItemCollection/EventMilestoneStrip.h"

#include "Screens/EventTop/ItemCollection/EventItemCollectionAPI.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Utils/ScrollRectExtensions.h"

using namespace Engine;

FIELDS_IN(EventMilestoneStrip, Component, _scrollRectTotalReward, _templatePresentBoxContent,
          _buttonTotalRewardLeft, _buttonTotalRewardRight, _imgProgressGauge, _gaugeBalloonPoint,
          _textBalloonPoint)

static constexpr const char *CLAIMABLE_BOX =
                                "Screen/CommonUI/UI/Texture/ui_cmn_icon_pre01.png[cmn_icon_pre01]",
                            *UNREACHED_BOX =
                                "Screen/CommonUI/UI/Texture/ui_cmn_icon_pre01.png[cmn_icon_pre02]";
static constexpr float BOXES_PER_SCROLL = 3, SCROLL_SECONDS = .2f;

EventMilestoneProgress::EventMilestoneProgress(
    const std::vector<MstEventItemCollectionTotalReward>& milestones, int64_t total)
    : count(int(milestones.size())) {
  int64_t passed = 0;
  for (auto& milestone : milestones) {
    if (total < milestone.total_get_count) {
      part = float(total - passed) / float(milestone.total_get_count - passed);
      return;
    }
    passed = milestone.total_get_count;
    ++reached;
  }
}
float EventMilestoneProgress::BalloonX(float boxWidth, float spacing) const {
  const float step = boxWidth + spacing;
  if (reached == 0) return GAUGE_START + std::trunc((step - boxWidth / 2) * part);
  return std::trunc(GAUGE_START + float(reached) * step - boxWidth / 2) + std::trunc(step * part);
}
float EventMilestoneProgress::Fill() const {
  if (reached == count) return count > 0 ? 1 : 0;
  if (count == 1) return 0;
  return std::max(std::lerp(FIRST_BOX_GAUGE_VALUE, 1.f, (float(reached - 1) + part) / float(count - 1)), 0.f);
}

void EventMilestoneStrip::Show(Ptr<EventItemCollectionAPI> eventAPI) {
  _rewardBoxList.HideAll();
  for (int i = 0; auto& milestone : eventAPI->Milestones) {
    auto box = _rewardBoxList.Next(_templatePresentBoxContent);
    box->object()->name = Format("PresentBox_{0}", i++);
    ShowBox(*box, milestone, eventAPI);
  }
  const int64_t total = eventAPI->EventStatus.total_get_count;
  const EventMilestoneProgress progress(eventAPI->Milestones, total);
  const float spacing = _templatePresentBoxContent->object()->parent()->Get<Flow>()->spacing.x;
  _gaugeBalloonPoint->position.x =
      progress.BalloonX(_templatePresentBoxContent->Get<Element>()->size.x, spacing);
  _textBalloonPoint->text = std::to_string(total);
  _imgProgressGauge->fillAmount = progress.Fill();

  const float distance = BOXES_PER_SCROLL / float(std::max(progress.count, 1));
  _buttonTotalRewardLeft->OnlyOnClick(this, [=, this] { ScrollBy(-distance); });
  _buttonTotalRewardRight->OnlyOnClick(this, [=, this] { ScrollBy(distance); });
  _scroll.Kill();
  ScrollRectExtensions::ForceRebuildLayoutImmediateHorizontal(_scrollRectTotalReward);
  ScrollRectExtensions::ScrollItemToCenterX(_scrollRectTotalReward, _gaugeBalloonPoint);
}
void EventMilestoneStrip::ShowBox(RewardBox& box, const MstEventItemCollectionTotalReward& milestone,
                                  Ptr<EventItemCollectionAPI> eventAPI) {
  box.ResetUI();
  box.TextPoint()->text = std::to_string(milestone.total_get_count);
  ImageAttach::Load(box.ImgBtn(), ImageAttach::Hide::NONE,
                    milestone.is_achieved ? CLAIMABLE_BOX : UNREACHED_BOX);
  if (!milestone.is_achieved) {
    box.SetRewardList(eventAPI->GiftsOf(milestone.reward_group_id), IconSize::MARK);
    box.SetAcquirableRewardWindowOpenAction();
  } else if (milestone.is_received) {
    box.ObjGray()->SetActive(true);
  } else {
    box.PlayAnime(RewardBox::BoxAnimation::Move);
    box.SetOnClickAction([eventAPI] { eventAPI->GetTotalEarnReward().Forget(); });
  }
}
void EventMilestoneStrip::ScrollBy(float distance) {
  if (_scroll.active()) return;
  const float from = _scrollRectTotalReward->horizontalNormalizedPosition();
  _scroll =
      Animate(this, from, std::clamp(from + distance, 0.f, 1.f), SCROLL_SECONDS,
              [this](float position) { _scrollRectTotalReward->SetHorizontalNormalizedPosition(position); });
}
