/*
 * Adds two commands to those of TrackCommander, with which a timeline places a cut-in's figure and
 * sets the view size of its camera.
 */
#include "Screens/Battle/Stage/CutIn/BaseCutInTrack.h"

using namespace Engine;

const TrackCommander::Operations& BaseCutInTrack::GetOperations() const {
  using T = BaseCutInTrack;
  // Built at the first call and shared by the instances. The argument names stand in the order of
  // the method's parameters.
  static const Operations all =
      With(TrackCommander::GetOperations(),
           {Command("SetCutInOffset", &T::SetCutInOffset,
                    {{"overridePosition"},
                     {"localPosition"},
                     {"overrideRotation"},
                     {"localRotation"},
                     {"overrideScale"},
                     {"localScale"}}),
            Command("SetCameraOrthographicSize", &T::SetCameraOrthographicSize, {{"orthographicSize"}})});
  return all;
}
void BaseCutInTrack::SetCutInOffset(bool overridePosition, Vector3Param localPosition, bool overrideRotation,
                                    Vector3Param localRotation, bool overrideScale, Vector3Param localScale) {
  // Without a model the command does nothing. Each flag governs its own value; a false one leaves
  // that part as it was.
  if (!_model) return;
  if (overridePosition) _model->position = localPosition;
  if (overrideRotation) _model->rotation = FromEuler(localRotation);
  if (overrideScale) _model->scale = localScale;
}
void BaseCutInTrack::SetCameraOrthographicSize(float orthographicSize) {
  if (_renderCamera) _renderCamera->orthographicSize = orthographicSize;
}
