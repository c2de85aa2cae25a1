#include "Screens/Legion/LegionTutorial/LegionTutorialDataModel.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"

void LegionTutorialDataModel::SetResult(const APIResult& reply) {
  for (auto& [key, value] : reply) {
    if (key == "TutorialProgress")
      TutorialProgress = reply.GetEnumValue(key, Progress::END);
    else if (key == "MaxTutorialProgress")
      MaxTutorialProgress = reply.GetEnumValue(key, Progress::END);
    else if (key == "TutorialStartPosition")
      TutorialStartPosition = FromReply<MstLegionMapStartPosition>(value);
  }
}
