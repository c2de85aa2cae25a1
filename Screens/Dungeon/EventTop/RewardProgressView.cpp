/*
 * Shows received against total as a gauge and as one rich-text line whose two halves have their
 * own colour and size.
 */
#include "Screens/Dungeon/EventTop/RewardProgressView.h"

#include "Screens/Dungeon/DungeonRewardLists.h"

using namespace Engine;

static std::string Hex(Color color) {
  return Format("{0:X2}{1:X2}{2:X2}{3:X2}", int(color.r), int(color.g), int(color.b), int(color.a));
}

void RewardProgressView::SetView(DungeonRewardLists::Progress progress) {
  object()->SetActive(progress.Total > 0);
  // Leaving here keeps the division below from a zero total; 3 of 12 fills 0.25.
  if (progress.Total < 1) return;
  _imgReward->fillAmount = float(progress.Received) / float(progress.Total);
  _textProgress->text =
      Format("<color=#{0}><size={1}>{2}</size></color><color=#{3}><size={4}>/{5}</size></color>",
             Hex(_rewardGetColor), _rewardGetFontSize, progress.Received, Hex(_rewardColor), _rewardFontSize,
             progress.Total);
}
