#include "Screens/Pvp/Extra/PvpExtraResultContent.h"

#include "Libraries/Orrel/SceneTemplates/Core/SceneParameters.h"
#include "Screens/Pvp/Extra/PvpExtraSceneManager.h"
#include "Screens/Pvp/Shared/PvpStanding.h"

using namespace Engine;

COMPONENT(PvpExtraResultContent)
FIELDS_IN(PvpExtraResultContent, Component, _textBeforeRank, _textAfterRank, _textBeforePoint,
          _textAfterPoint, _textStaticBeforeRank, _buttonNext)

PvpMatch::ResultProcs PvpExtraResultContent::Procs() {
  auto show = [](APIResult reply, Ptr<SceneObject> parent) -> Task<> {
    if (parent) Templates::Create<PvpExtraResultContent>("PvpExtraResultContent", parent)->Init(reply);
    co_return;
  };
  return {show, show};
}
void PvpExtraResultContent::Init(const APIResult& reply) {
  const int before = reply["BeforeRank"].Or(0), after = reply["AfterRank"].Or(0);
  PvpStanding::ShowRank(_textBeforeRank, _textStaticBeforeRank, before, "未参加");
  _textAfterRank->text = std::to_string(after);
  PvpStanding::ColorChange(_textAfterRank, PvpStanding::CompareRanks(before, after));
  const int pointBefore = reply["BeforePoint"].Or(0), pointAfter = reply["AfterPoint"].Or(0);
  _textBeforePoint->text = std::to_string(pointBefore);
  _textAfterPoint->text = std::to_string(pointAfter);
  PvpStanding::ColorChange(_textAfterPoint, pointAfter - pointBefore);
  const SceneParameters back{{"PvpExtraMode", PvpExtraSceneManager::PVP_EXTRA_MODE_QUALIFY},
                             {"BeforeRankID", reply["BeforeRankID"].Or(0)},
                             {"AfterRankID", reply["AfterRankID"].Or(0)}};
  _buttonNext->OnlyOnClick(this, [back] { PvpExtraSceneManager::ReturnTo(back).Forget(); });
}
