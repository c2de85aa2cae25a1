// The earlier windows, whose templates come with the program. One screen still opens one of them; everything
// new uses WindowManager.
#pragma once
#include "Scripts/Common/Window/AbstractWindow.h"

class BaseWindow;

class OldWindowManager : public Engine::Component {
 public:
  ENUM_IN_CLASS(WindowName, SHOP_TRADE_UPDATE_CONFIRM, GIFT_PACK_TIME_SALE_ABSET_WINDOW,
                EVENT_UNIT_EXCHANGE_WINDOW, EVENT_SAMPLE_UNIT_ACTIVATE_WINDOW, EVENT_ITEM_EXCHANGE_WINDOW,
                TWITTER_DETAIL_WINDOW, KEEP_GACHA_LINE_UP, PASCUE_DESCRIPTION_WINDOW)
  enum class CloseAttribute { EVERY, APPLY, REVERT };  // the kind of a close
  using OnClose = std::function<Engine::Task<>()>;
  static Engine::Ptr<OldWindowManager> Inst() { return _inst; }

  void Init(AbstractWindowPartsContainer parts);  // once, before the first window
  void Open(LayerName layerName, WindowName windowName,
            std::function<void(Engine::Ptr<BaseWindow>)> onInit = {}, bool playSE = true);
  // Runs before a window of that name closes that way; EVERY runs in any case, after the other.
  void RegisterOnCloseEvent(LayerName layer, WindowName name, OnClose routine, CloseAttribute attribute);
  void UnRegisterOnCloseEvent(LayerName layer, WindowName name, CloseAttribute attribute);
  int GetOpenWindowCount(LayerName layerName) const;

 protected:
  void OnCreate() override;

 private:
  friend class BaseWindow;
  Engine::Task<> CloseFlow(Engine::Ptr<BaseWindow> window, CloseAttribute attribute);
  void AdjustWindowSortOrder();
  struct Layer {
    Engine::Ptr<Engine::SceneObject> objectRoot;
    int sortLayer;
    std::vector<Engine::Ptr<BaseWindow>> windows;  // the last one is on top
  };
  static inline Engine::Ptr<OldWindowManager> _inst;
  std::map<LayerName, Layer> _layers;
  std::map<std::tuple<LayerName, WindowName, CloseAttribute>, OnClose> _onCloseEventDict;
  AbstractWindowPartsContainer _parts;
};

class BaseWindow : public Engine::Component {
 public:
  static constexpr float WINDOW_SCALE_MIN = .8f, WINDOW_SCALE_MAX = 1.01f, START_ALPHA = .8f, STEP = .05f;
  using CloseAttribute = OldWindowManager::CloseAttribute;
  bool IsPlayCloseSE = true, IsPlayClose = true, IsUnscaledTime = false, IsAutoSortOrder = true;
  OldWindowManager::WindowName Name() const { return _name; }
  LayerName Layer() const { return _layer; }
  bool IsCloseCalled() const { return _isCloseCalled; }
  bool IsOpened() const { return _isOpened; }
  void Close(CloseAttribute closeAttribute = CloseAttribute::EVERY);

 protected:
  virtual Engine::Task<> Init() { co_await Engine::NextFrame(token()); }  // before it shows
  void RegisterOnCloseEvent(OldWindowManager::OnClose routine, CloseAttribute closeAttribute);

 private:
  friend class OldWindowManager;
  Engine::Task<> OpenFlow();
  Engine::Task<> FadeOut();
  void Show(float alpha, float scale);
  OldWindowManager::WindowName _name{};
  LayerName _layer{};
  bool _isCloseCalled = false, _isOpened = false;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Element> _windowScaleRoot;
  Engine::Ptr<Engine::Image> _barragePanel;
};
