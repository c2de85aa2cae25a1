#include "Screens/Unit/Memory/MemoryIconRow.h"

#include "Scripts/Common/Icon/MemoryIcon.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"

using namespace Engine;

FIELDS_IN(MemoryIconRow, Component, _iconTemplate)

void MemoryIconRow::SetMemoryIcons(int seriesId, Action<int> onClickMemory) {
  const MemoryDataModel model;
  _memoryIconList.HideAll();
  for (auto* memory : model.GetMstMemoryMatchedSeries(seriesId)) {
    auto icon = _memoryIconList.Next(_iconTemplate);
    icon->Init(memory->memory_id);
    icon->ShowGrayObj(!model.HasMemory(memory->memory_id));
    icon->SetOnClickEvent([onClickMemory, id = memory->memory_id] { onClickMemory(id); });
  }
}
