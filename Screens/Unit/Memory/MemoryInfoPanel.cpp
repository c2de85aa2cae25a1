#include "Screens/Unit/Memory/MemoryInfoPanel.h"

#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/MemoryIcon.h"
#include "Scripts/Common/Icon/MemorySeriesIconL.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/MemoryDataModel.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(MemoryInfoPanel)
FIELDS_IN(MemoryInfoPanel, Component, _memorySeriesIcon, _imgRank, _memoryIcon, _textTotalPower,
          _statusParamView)

void MemoryInfoPanel::SetUI(int memoryId) {
  const MemoryDataModel model;
  auto* memory = model.GetMstMemory(memoryId);
  if (!memory) return;
  const Status bonus = model.GetMemoryStatus(memoryId);
  _memoryIcon->Init(memoryId);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(bonus.TotalPower());
  _statusParamView->SetStatusParamItems(bonus);
  _memorySeriesIcon->InitByMemoryIdList(memory->series_id, {memoryId}).Forget();
  Common::Inst()->AssetLoader->RankWord.AttachRankWordImage(_imgRank, memory->rank,
                                                            RankWordLoader::FrameType::LEFT);
}
