#include "Screens/Unit/JobBuff/JobBuffStatus.h"

#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Scripts/AssetCatalog/PreloadedAssetCache.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/BuffStatusView.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;

COMPONENT(JobBuffStatus)
FIELDS_IN(JobBuffStatus, Component, _jobIcon, _currentLevel, _nextLevel, _imageArrow, _rootOpenContent,
          _lineOrigin)

namespace {
struct Line {
  int descriptionId;
  int64_t (*value)(const Status&);
  double divisor = 1;
  bool isPercent = false;
};
template <auto field>
int64_t Read(const Status& status) {
  return status.*field;
}
constexpr Line LINES[] = {{1, Read<&Status::hp>},
                          {2, Read<&Status::atk>},
                          {3, Read<&Status::def>},
                          {18, Read<&Status::hp_rate>, 100, true},
                          {20, Read<&Status::atk_rate>, 100, true},
                          {22, Read<&Status::def_rate>, 100, true},
                          {6, Read<&Status::avoidance_rate>, 10},
                          {7, Read<&Status::agi>},
                          {4, Read<&Status::critical_rate>, 100, true},
                          {5, Read<&Status::hit_rate>},
                          {8, Read<&Status::drain>}};

// Its stats are not 0 where the lesson has a line.
Status SumOfAllLevels(AppConstData::Unit::Job job) {
  if (job == AppConstData::Unit::Job::ALL) return {.hp = 1, .atk = 1, .def = 1};
  Status sum;
  for (auto& row : MasterData::Inst().MASTER_JOB_BUFF.All(&MstJobBuff::job, int(job))) sum += row.GetStatus();
  return sum;
}
}  // namespace

void JobBuffStatus::Set(Job job, const Status& status, const Status& nextStatus, bool isLevelMax,
                        bool isOpenContent) {
  const int level = JobBuffRules::LevelOf(job);
  const bool hasNext = isOpenContent && !isLevelMax;
  _jobIcon->sprite = Common::Inst()->AssetCache->Job.GetSprite(job);
  _currentLevel->text = isOpenContent ? Format("Lv{0}", level) : "";
  _nextLevel->text = hasNext ? Format("Lv{0}", level + 1) : "";
  _imageArrow->SetActive(hasNext);
  _rootOpenContent->SetActive(isOpenContent);
  if (isOpenContent) SetStatusView(job, status, nextStatus);
}
void JobBuffStatus::SetStatusView(Job job, const Status& status, const Status& nextStatus) {
  const Status sum = SumOfAllLevels(job);
  _lines.HideAll();
  for (auto& line : LINES) {
    auto* description = MasterData::Inst().UnitStatusDescriptionDict.Find(line.descriptionId);
    if (!description || line.value(sum) == 0) continue;
    _lines.Next(_lineOrigin)
        ->Show(description->status, double(line.value(status)) / line.divisor,
               double(line.value(nextStatus)) / line.divisor, line.isPercent);
  }
}
