/*
 * Plays a gimmick's animation on a copy under _createRoot and destroys the copy at the end; IsPlay
 * counts the children there, so the copy itself marks a running animation.
 */
#include "Screens/Dungeon/DungeonUIAnimationController.h"

using namespace Engine;

COMPONENT(DungeonUIAnimationController)
FIELDS_IN(DungeonUIAnimationController, Component, _createRoot, _dungeonGimmickDataList)

Task<> DungeonUIAnimationController::Play(int objectId) {
  const auto data = std::ranges::find(_dungeonGimmickDataList, objectId, &DungeonGimmickUIData::ObjectId);
  // Gimmicks without an animation end at once.
  if (data == _dungeonGimmickDataList.end() || !data->PlayAnim) co_return;
  const auto copy = data->PlayAnim->object()->Clone(_createRoot);
  copy->SetActive(true);
  co_await copy->Get<Animator>()->Played(0, token());
  copy->Destroy();
}
