/*
 * Takes the tutorial's state from a server reply. A progress that comes without a value becomes
 * END, which IsInTutorialProgress treats as no tutorial running.
 */
#include "Screens/Legion/LegionTutorial/LegionTutorialDataModel.h"

#include "Scripts/Common/Network/ReadReply.h"

void LegionTutorialDataModel::SetResult(const APIResult& reply) {
  auto orEnd = [](auto& progress) {
    return [&progress](const APIResult& value) { progress = value.Or(Progress::END); };
  };
  ReadReply(reply, {{"TutorialProgress", orEnd(TutorialProgress)},
                    {"MaxTutorialProgress", orEnd(MaxTutorialProgress)},
                    {"TutorialStartPosition", TutorialStartPosition}});
}
