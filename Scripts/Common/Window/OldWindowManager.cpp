#include "Scripts/Common/Window/OldWindowManager.h"

#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/WindowConstData.h"

using namespace Engine;

static std::string TemplateOf(OldWindowManager::WindowName name) {
  using Name = OldWindowManager::WindowName;
  switch (name) {
    case Name::SHOP_TRADE_UPDATE_CONFIRM:
      return "ShopTradeUpdateConfirmWindow";
    case Name::GIFT_PACK_TIME_SALE_ABSET_WINDOW:
      return "GiftPackTimeSaleABSetWindow";
    case Name::EVENT_ITEM_EXCHANGE_WINDOW:
      return "EventItemExchangeWindow";
    case Name::TWITTER_DETAIL_WINDOW:
      return "TwitterDetailWindow";
    case Name::KEEP_GACHA_LINE_UP:
      return "KeepGachaLineupWindow";
    case Name::PASCUE_DESCRIPTION_WINDOW:
      return "PascueDescriptionWindow";
    default:
      return "";
  }
}

void OldWindowManager::OnCreate() {
  if (_inst) throw std::logic_error("OldWindowManagerが重複起動されました。");
  _inst = this;
}
void OldWindowManager::Init(AbstractWindowPartsContainer parts) {
  _parts = parts;
  for (auto [name, title, sortLayer] : {std::tuple{LayerName::MAIN, "MAIN", SortingLayerID::MAIN},
                                        std::tuple{LayerName::OVERLAY, "OVERLAY", SortingLayerID::OVERLAY}})
    _layers[name] = {SceneObject::Create(title, object()), sortLayer, {}};
}
void OldWindowManager::Open(LayerName layerName, WindowName windowName,
                            std::function<void(Ptr<BaseWindow>)> onInit, bool playSE) {
  if (playSE) SoundManager::Inst()->PlayCommonSE("se_sys_window_open");
  auto layer = _layers.find(layerName);
  std::string name = TemplateOf(windowName);
  if (layer == _layers.end() || name.empty() || !Templates::Exists(name)) return;
  auto& windows = layer->second.windows;
  if (std::ranges::any_of(windows,
                          [&](auto& w) { return w && w->_name == windowName && !w->_isCloseCalled; }))
    return;
  auto root = Templates::Get(name)->Clone(layer->second.objectRoot);
  root->SetActive(true);
  auto window = root->Get<BaseWindow>();
  window->_name = windowName;
  window->_layer = layerName;
  windows.push_back(window);
  AdjustWindowSortOrder();
  if (onInit) onInit(window);
  window->OpenFlow().Forget();
}
void OldWindowManager::AdjustWindowSortOrder() {
  for (auto& [name, layer] : _layers) {
    std::erase(layer.windows, nullptr);
    int order = WindowConstData::CanvasLayer::WINDOW;
    for (auto& window : layer.windows) {
      auto canvas = window->object()->GetOrAdd<Canvas>();
      canvas->sortingLayer = layer.sortLayer;
      if (window->IsAutoSortOrder) canvas->sortingOrder = order;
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
int OldWindowManager::GetOpenWindowCount(LayerName layerName) const {
  return int(std::ranges::count_if(_layers.at(layerName).windows, [](auto& w) { return bool(w); }));
}
Task<> OldWindowManager::CloseFlow(Ptr<BaseWindow> window, CloseAttribute attribute) {
  if (window->IsPlayCloseSE) SoundManager::Inst()->PlayCommonSE("se_sys_window_close");
  std::vector<CloseAttribute> kinds{CloseAttribute::EVERY};
  if (attribute != CloseAttribute::EVERY) kinds.insert(kinds.begin(), attribute);
  for (auto kind : kinds) {
    auto it = _onCloseEventDict.find({window->_layer, window->_name, kind});
    if (it == _onCloseEventDict.end()) continue;
    auto routine = it->second;
    co_await routine();
    if (!window) co_return;
  }
  if (window && window->IsPlayClose) co_await window->FadeOut();
  if (window) window->object()->Destroy();
  AdjustWindowSortOrder();
}

void BaseWindow::RegisterOnCloseEvent(OldWindowManager::OnClose routine, CloseAttribute attribute) {
  OldWindowManager::Inst()->RegisterOnCloseEvent(_layer, _name, std::move(routine), attribute);
}
void BaseWindow::Show(float alpha, float scale) {
  _canvasGroup->alpha = alpha;
  if (_windowScaleRoot) _windowScaleRoot->scale = {scale, scale};
}
Task<> BaseWindow::OpenFlow() {
  _canvasGroup = object()->GetOrAdd<CanvasGroup>();
  _canvasGroup->alpha = 0;
  co_await Init();
  auto content = object()->children();
  _windowScaleRoot = SceneObject::Create("ScaleRoot", object())->Add<Element>();
  _windowScaleRoot->Fill();
  auto& parts = OldWindowManager::Inst()->_parts;
  auto background = parts.BackgroundPanelTemplate->Clone(object());
  background->SetActive(true);
  background->SetAsFirstSibling();
  background->Get<Button>()->clicked.Add(this, [this] { Close(); });
  auto barrier = parts.BarragePanelTemplate->Clone(object());
  barrier->SetActive(true);
  _barragePanel = barrier->Get<Image>();
  _barragePanel->raycastTarget = false;
  for (auto& child : content) child->SetParent(_windowScaleRoot->object());

  Clock clock = IsUnscaledTime ? Clock::UNSCALED : Clock::GAME;
  Tween grow = Animate(this, 0.f, 1.f, STEP, [this](float t) {
    Show(START_ALPHA + (1 - START_ALPHA) * t, WINDOW_SCALE_MIN + (WINDOW_SCALE_MAX - WINDOW_SCALE_MIN) * t);
  });
  co_await grow.SetEase(Ease::LINEAR).SetClock(clock);
  Tween settle = Animate(this, WINDOW_SCALE_MAX, 1.f, STEP, [this](float scale) { Show(1, scale); });
  co_await settle.SetEase(Ease::LINEAR).SetClock(clock);
  _isOpened = true;
}
Task<> BaseWindow::FadeOut() {
  Tween fade = Animate(this, 1.f, WINDOW_SCALE_MIN, STEP, [this](float v) { Show(v, v); });
  co_await fade.SetEase(Ease::LINEAR).SetClock(IsUnscaledTime ? Clock::UNSCALED : Clock::GAME);
  Show(0, WINDOW_SCALE_MIN);
}
void BaseWindow::Close(CloseAttribute attribute) {
  if (std::exchange(_isCloseCalled, true)) return;
  if (_barragePanel) _barragePanel->raycastTarget = true;
  OldWindowManager::Inst()->CloseFlow(this, attribute).Forget();
}
