/*
 * Tells whether a content's opening time has come, and fills in tutorial pages made on the spot.
 */
#include "Scripts/Common/MasterData/MstContentRelease.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/MasterData/MasterTable.h"

bool MstContentRelease::IsOpen(int contentId) {
  auto* content = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentId);
  // An unknown id counts as not open.
  return content && ServerTimeKeeper::Inst().IsCheckOver(content->open_time);
}
void MstContentTutorial::Set(const std::vector<std::string>& dataList) {
  // A list of fewer than two entries throws.
  title = dataList.at(0);
  image_path = dataList.at(1);
}

MASTER_TABLE("MstContentRelease", MASTER_CONTENT_RELEASE_LIST)
