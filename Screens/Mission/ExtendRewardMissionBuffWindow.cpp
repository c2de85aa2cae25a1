#include "Screens/Mission/ExtendRewardMissionBuffWindow.h"

#include "Screens/Mission/ExtendRewardMissionBuffScrollItem.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;
using namespace MissionConst::ExtendRewardMission;

COMPONENT(ExtendRewardMissionBuffWindow)
FIELDS_IN(ExtendRewardMissionBuffWindow, VantorWindow, _scrollItem, _textNon)

void ExtendRewardMissionBuffWindow::Init(const Numbers& buffValueDict,
                                         const Table<MstExtendRewardMission>& missions,
                                         const Numbers& buffCategoryItemDict) {
  _textNon->SetActive(buffValueDict.empty());
  std::map<BuffCategory, std::vector<std::pair<int, int>>> byCategory;
  for (auto& [type, total] : buffValueDict)
    if (auto* category = BUFF_TYPE_CATEGORY_DICT.Find(BuffType(type)))
      byCategory[*category].emplace_back(type, total);
  for (auto& [category, buffs] : byCategory) {
    auto item = CopyView(_scrollItem);
    item->SetTitle(category, buffCategoryItemDict.Get(int(category)));
    for (auto [type, total] : buffs)
      if (auto* mission = missions.Find(&MstExtendRewardMission::buff_type, type))
        item->AddBuff(type, total, mission->buff_detail);
  }
}
