/*
 * Turns the server's reply into the desk that the windows share, and picks the chores for a run.
 * ChoresToRun filters a sorted copy, so the desk's own list stays whole. Unlocking is judged at
 * each call from the current user data.
 */
#include "Screens/Assistant/AssistantDesk.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

bool MstAssistant::IsUnlocked() const {
  auto& user = UserData::Inst();
  // Pairs compare the area first, then the stage, and the test is strict: with 3-5 as the release
  // stage, a player at 3-5 is still locked out, while 3-6 and 4-1 pass.
  return user.USER_STATUS->vip_level >= release_vip_level &&
         std::pair(user.USER_AREA_STAGE->area_id, user.USER_AREA_STAGE->stage_id) >
             std::pair(release_area_id, release_stage_id);
}
std::string MstAssistant::UnlockText() const {
  std::vector<std::string> conditions;
  if (release_vip_level > 0) conditions.push_back(Format("VIPレベル{0}以上", release_vip_level));
  if (release_area_id > 0)
    conditions.push_back(Format("Chapter{0}-{1}クリアで開放", release_area_id, release_stage_id));
  return Join("かつ", conditions);
}

void UserAssistant::SetExecuteOn(int index, bool isOn) {
  // The cast turns a negative index into a huge one, so this one test covers both ends.
  if (size_t(index) >= execute_on.size()) return;
  for (char& state : execute_on) state = state == '0' ? '0' : '1';
  execute_on[size_t(index)] = isOn ? '1' : '0';
  IsChanged = true;
}

AssistantDesk AssistantDesk::Of(const APIResult& reply) {
  AssistantDesk desk{.MstAssistantList = reply["MasterData"]["MstAssistant"].Rows<MstAssistant>(),
                     .WaitTime = reply["WaitTime"].Or(1.f),
                     .InitTime = ServerTimeKeeper::Inst().Now()};
  ReadReply(reply["UserData"], {"UserAssistant", desk.UserAssistant});
  return desk;
}
std::vector<MstAssistant> AssistantDesk::ChoresToRun(int assistType) const {
  auto chores = SortedBy(MstAssistantList, &MstAssistant::assist_id);
  std::erase_if(chores, [&](auto& chore) {
    // The quick run needs no switch. An id of 1 would give index 1 - 5 = -4, which IsOn reads as
    // off.
    const bool isOn = assistType == AssistantConst::ASSIST_TYPE_QUICK ||
                      UserAssistant.IsOn(UserAssistant::SwitchOf(chore.assist_id));
    return chore.contents_type != assistType || !isOn || !chore.IsUnlocked();
  });
  return chores;
}
