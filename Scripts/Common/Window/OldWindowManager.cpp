#include "Scripts/Common/Window/OldWindowManager.h"

#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static std::string TemplateOf(OldWindowName name) {
  static const std::map<OldWindowName, std::string> templates{
      {OldWindowName::SHOP_TRADE_UPDATE_CONFIRM, "ShopTradeUpdateConfirmWindow"},
      {OldWindowName::GIFT_PACK_TIME_SALE_ABSET_WINDOW, "GiftPackTimeSaleABSetWindow"},
      {OldWindowName::EVENT_ITEM_EXCHANGE_WINDOW, "EventItemExchangeWindow"},
      {OldWindowName::TWITTER_DETAIL_WINDOW, "TwitterDetailWindow"},
      {OldWindowName::KEEP_GACHA_LINE_UP, "KeepGachaLineupWindow"},
      {OldWindowName::PASCUE_DESCRIPTION_WINDOW, "PascueDescriptionWindow"}};
  const auto it = templates.find(name);
  return it == templates.end() ? "" : it->second;
}

void OldWindowManager::Init(AbstractWindowPartsContainer parts, Ptr<SceneObject> guards) {
  _parts = std::move(parts);
  _windowGuard = WindowGuard::GenerateWindowGuard("oldWindowGuard", guards);
  AddLayer(LayerName::MAIN, SortingLayerID::MAIN);
  AddLayer(LayerName::OVERLAY, SortingLayerID::OVERLAY);
}
void OldWindowManager::AddLayer(LayerName layerName, int sortLayer) {
  const std::string& title = *NamesOf(layerName).Find(int64_t(layerName));
  _layers[layerName] = {SceneObject::Create(title, object()), sortLayer, {}};
}

bool OldWindowManager::WindowLayer::IsAlreadyOpen(WindowName name) const {
  for (auto& window : windows)
    if (window->Name() == name && !window->IsCloseCalled()) return true;
  return false;
}
int OldWindowManager::GetOpenWindowCount(LayerName layerName) const {
  return int(_layers.at(layerName).windows.size());
}

Ptr<BaseWindow> OldWindowManager::TopWindow() const {
  Ptr<BaseWindow> top;
  for (auto& [name, layer] : _layers)
    for (auto& window : layer.windows)
      if (!window->IsCloseCalled()) top = window;
  return top;
}
void OldWindowManager::CloseAll() {
  while (auto top = TopWindow()) top->Close();
}

void OldWindowManager::Open(LayerName layerName, WindowName windowName, OnInit onInit, bool playSE) {
  if (playSE) SoundManager::Inst()->PlayCommonSE("se_sys_window_open");
  const auto layer = _layers.find(layerName);
  const std::string name = TemplateOf(windowName);
  if (layer == _layers.end() || layer->second.IsAlreadyOpen(windowName) || !Templates::Exists(name)) return;
  _windowGuard->Open();
  Finally unguard([&] { _windowGuard->Close(); });
  auto window = Templates::Create<BaseWindow>(name, layer->second.objectRoot);
  window->_name = windowName;
  window->_layer = layerName;
  window->Window()->sortingLayer = layer->second.sortLayer;
  layer->second.windows.Add(window);
  AdjustWindowSortOrder();
  Show(window, std::move(onInit)).Forget();
}
Task<> OldWindowManager::Show(Ptr<BaseWindow> window, OnInit onInit) {
  bool isSetUp = false;
  Finally removeUnseen([&] {  // it would block its name for good
    if (!isSetUp) RemoveWindow(window);
  });
  if (onInit) onInit(window);
  if (window) co_await window->Setup();
  isSetUp = true;
  if (window && !window->IsCloseCalled()) window->Open();
}

Task<> OldWindowManager::Close(Ptr<BaseWindow> window, CloseAttribute attribute) {
  Finally remove([&] { RemoveWindow(window); });  // also when a routine fails
  if (window->IsPlayCloseSE) SoundManager::Inst()->PlayCommonSE("se_sys_window_close");
  const LayerName layer = window->Layer();
  const WindowName name = window->Name();
  if (attribute != CloseAttribute::EVERY) co_await RunCloseEvent({layer, name, attribute});
  co_await RunCloseEvent({layer, name, CloseAttribute::EVERY});
  if (window && window->IsPlayClose) co_await window->FadeOut();
}
Task<> OldWindowManager::RunCloseEvent(OnCloseEventKey key) {
  const auto it = _onCloseEventDict.find(key);
  if (it != _onCloseEventDict.end()) co_await Start(this, it->second);
}
void OldWindowManager::RemoveWindow(const Ptr<BaseWindow>& window) {
  if (window) window->object()->Destroy();
  AdjustWindowSortOrder();
}
void OldWindowManager::AdjustWindowSortOrder() {
  for (auto& [name, layer] : _layers) {
    int order = WindowConstData::CanvasLayer::WINDOW;
    for (auto& window : layer.windows) {
      if (window->IsAutoSortOrder) window->Window()->sortingOrder = order;
      ++order;
    }
  }
}

void OldWindowManager::RegisterOnCloseEvent(LayerName layer, WindowName name, OnClose routine,
                                            CloseAttribute attribute) {
  _onCloseEventDict[{layer, name, attribute}] = std::move(routine);
}
void OldWindowManager::UnRegisterOnCloseEvent(LayerName layer, WindowName name, CloseAttribute attribute) {
  _onCloseEventDict.erase({layer, name, attribute});
}
