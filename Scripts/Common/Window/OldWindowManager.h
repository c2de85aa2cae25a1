// Opens the earlier windows, whose templates come with the program: the keep gacha's lineup is one. All
// others belong to WindowManager.
#pragma once
#include "Scripts/Common/Window/BaseWindow.h"

class OldWindowManager : public Engine::Component {
 public:
  using WindowName = OldWindowName;
  using CloseAttribute = BaseWindow::CloseAttribute;
  using OnClose = BaseWindow::OnClose;
  using OnInit = std::function<void(Engine::Ptr<BaseWindow>)>;

  static Engine::Ptr<OldWindowManager> Inst() { return _inst; }
  void Init(AbstractWindowPartsContainer parts);  // once, before the first window
  const AbstractWindowPartsContainer& Parts() const { return _parts; }

  // Nothing opens for a name that is open in that layer, or has no template.
  void Open(LayerName layerName, WindowName windowName, OnInit onInit = {}, bool playSE = true);
  Engine::Task<> Close(Engine::Ptr<BaseWindow> window, CloseAttribute attribute);  // the window starts it
  int GetOpenWindowCount(LayerName layerName) const;
  Engine::Ptr<BaseWindow> TopWindow() const;  // none when all are closed or closing
  void CloseAll();

  // Runs before a window of that name closes that way; EVERY runs in any case, after the other.
  void RegisterOnCloseEvent(LayerName layer, WindowName name, OnClose routine, CloseAttribute attribute);
  void UnRegisterOnCloseEvent(LayerName layer, WindowName name, CloseAttribute attribute);

 protected:
  void OnCreate() override;

 private:
  struct WindowLayer {
    Engine::Ptr<Engine::SceneObject> objectRoot;
    int sortLayer;
    Engine::PtrList<BaseWindow> windows;  // the last one is on top
    bool IsAlreadyOpen(WindowName name) const;
  };
  using OnCloseEventKey = std::tuple<LayerName, WindowName, CloseAttribute>;

  void AddLayer(LayerName layerName, int sortLayer);
  Engine::Task<> Show(Engine::Ptr<BaseWindow> window, OnInit onInit);
  Engine::Task<> RunCloseEvent(OnCloseEventKey key);
  void RemoveWindow(const Engine::Ptr<BaseWindow>& window);
  void AdjustWindowSortOrder();

  static inline Engine::Ptr<OldWindowManager> _inst;
  std::map<LayerName, WindowLayer> _layers;
  std::map<OnCloseEventKey, OnClose> _onCloseEventDict;
  AbstractWindowPartsContainer _parts;
};
