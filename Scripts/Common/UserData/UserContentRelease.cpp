#include "Scripts/Common/UserData/UserContentRelease.h"

#include <algorithm>

#include "Engine/Data/Format.h"
#include "Engine/Data/Text.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserJobBuff.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserTable.h"
#include "Scripts/Common/UserData/UserUnit.h"

bool UserContentRelease::IsContentRelease(int contentID) {
  if (contentID == 0) return true;
  auto& master = MasterData::Inst();
  auto& user = UserData::Inst();
  auto* content = master.MASTER_CONTENT_RELEASE_LIST.Find(contentID);
  if (!content) return false;
  int value1 = content->trigger_value_1, value2 = content->trigger_value_2, value3 = content->trigger_value_3;
  auto& status = *user.USER_STATUS;
  bool stagePassed = user.USER_AREA_STAGE->IsStageClear(value1, value2);
  using namespace AppConstData::ContentRelease::TRIGGER_TYPE;
  switch (content->trigger_type) {
    case TRIGGER_TYPE_PLAYER_LEVEL:
      return status.level >= value1;
    case TRIGGER_TYPE_STORY:
      return stagePassed;
    case TRIGGER_TYPE_VIP_LEVEL:
      return status.vip_level >= value1;
    case TRIGGER_TYPE_STORY_AND_VIP_LEVEL:
      return stagePassed && status.vip_level >= value3;
    case TRIGGER_TYPE_STORY_OR_VIP_LEVEL:
      return stagePassed || status.vip_level >= value3;
    case TRIGGER_TYPE_STORY_AND_PLAYER_LEVEL:
      return stagePassed && status.level >= value3;
    case TRIGGER_TYPE_STORY_AND_GUILD:
      return stagePassed && status.IsInGuild();
    case TRIGGER_TYPE_STORY_AND_MYTH_TIER_1:
      return stagePassed &&
             std::ranges::any_of(user.USER_UNIT_LIST, [](auto& unit) { return unit->rank > 11; });
    case TRIGGER_TYPE_STORY_AND_JOB_BUFF: {
      auto* lessons = master.MASTER_JOB_BUFF_ALL.Find(user.USER_JOB_BUFF->job_all_level);
      return stagePassed && lessons && lessons->multisphere_level_max > 0;
    }
    case TRIGGER_TYPE_STORY_AND_PVP_GLORY_OPEN:
      return stagePassed && ServerTimeKeeper::Inst().IsCheckOver(master.PVP_GLORY_START_TIME);
    default:
      return false;
  }
}
std::string UserContentRelease::GetConditionContentRelease(int contentID) {
  auto* content = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentID);
  if (!content) return "未開放のコンテンツです";
  return Engine::Format("{0}は\n{1}\nで開放されます", Engine::WithLineBreaks(content->name),
                        content->trigger_string);
}

USER_TABLE("UserContentRelease", USER_CONTENT_RELEASE_LIST)
