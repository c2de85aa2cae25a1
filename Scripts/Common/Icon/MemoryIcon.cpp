/*
 * Fills a collection icon from the master data of a memory: the frame follows its rank at once,
 * the picture comes later from an async load. An id without master data gets the empty look.
 */
#include "Scripts/Common/Icon/MemoryIcon.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Const/IconConst.h"

using namespace Engine;

COMPONENT(MemoryIcon)

Ptr<MemoryIcon> MemoryIcon::Create(Ptr<SceneObject> parent, float scale) {
  return CreateIcon<MemoryIcon>(parent, scale);
}
void MemoryIcon::Init(int memoryId) {
  auto* memory = MemoryDataModel().GetMstMemory(memoryId);
  if (!memory) return SetNoMemoryUI();
  SetRankImage(memory->rank);
  // The id is captured by value because the load goes on after Init has returned.
  ImageAttach::Show(_imageIcon, ImageAttach::Hide::COLOR, [memoryId](Token latest) {
    return Common::Inst()->AssetLoader->Memory.LoadMemoryIconAsync(memoryId, latest);
  }).Forget();
}
void MemoryIcon::SetNoMemoryUI() {
  SetPicture({});
  SetFrameImageFromRank(0);
}
void MemoryIcon::SetRankImage(int rank) { SetFrameImageFromRank(IconConst::GetUnitFrameIndex(rank)); }
