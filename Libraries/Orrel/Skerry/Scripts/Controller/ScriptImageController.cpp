/*
 * Moves the root by the last offset gathered in a step, and puts it back to zero when cleared.
 */
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptImageController.h"

#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourcePlaced.h"

void ScriptImageController::Clear() {
  ScriptStageEffectController::Clear();
  _oneTimeRootPositionList.clear();
  Target<BaseScriptResourcePlaced>().SetRootPosition({});
}
void ScriptImageController::ApplyOneTimeParams() {
  // Without a new offset the root stays where the last one put it.
  if (_oneTimeRootPositionList.empty()) return;
  Target<BaseScriptResourcePlaced>().SetRootPosition(CombinedRootPosition());
  // Emptied so that each offset counts for one step only.
  _oneTimeRootPositionList.clear();
}
