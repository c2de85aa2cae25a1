#include "Screens/Home/Notice/GlobalClearMissionMessageFactory.h"

#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

void GlobalClearMissionMessageFactory::OnCreate() {  // over the windows, too
  auto canvas = object()->Add<Canvas>();
  canvas->overrideSorting = true;
  canvas->sortingLayer = SortingLayerID::MAIN;
  canvas->sortingOrder = WindowConstData::CanvasLayer::FADE - 1;
}
void GlobalClearMissionMessageFactory::OnReply(const APIResult& reply) {
  const bool isShowing = !_waiting.empty();
  for (auto& map : reply["ClearMissionMsg"].Rows()) map.Into(_waiting.emplace_back());
  if (!isShowing) CreateMissionMessage().Forget();
}
Task<> GlobalClearMissionMessageFactory::CreateMissionMessage() {
  for (; !_waiting.empty(); _waiting.pop_front())
    co_await Templates::Create<ClearMissionMessage>("ClearMissionMessage", object())
        ->ShowMsg(_waiting.front());
}
