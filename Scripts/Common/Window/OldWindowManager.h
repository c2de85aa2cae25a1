// Opens the earlier windows, whose templates come with the program: the keep gacha's lineup is one. All
// others belong to WindowManager.
#pragma once
#include "Scripts/Common/Window/BaseManager.h"
#include "Scripts/Common/Window/BaseWindow.h"
#include "Scripts/Common/Window/WindowGuard.h"

class OldWindowManager : public BaseManager<OldWindowManager> {
 public:
  using WindowName = OldWindowName;
  using CloseAttribute = BaseWindow::CloseAttribute;
  using OnClose = BaseWindow::OnClose;
  using OnInit = std::function<void(Engine::Ptr<BaseWindow>)>;

  // Once, before the first window. Its input guard lies below `guards`.
  void Init(AbstractWindowPartsContainer parts, Engine::Ptr<Engine::SceneObject> guards);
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

  // A value that the windows share. None is stored yet, so it is the default.
  template <class T>
  T GetParam(std::string_view key, T defaultValue) const {
    const auto* value = _windowParams.Find(key);
    if (!value) return defaultValue;
    try {
      return value->As<T>();
    } catch (const std::exception& error) {
      Engine::Log::Write(Engine::LogType::LOG,
                         Engine::Format("Key: {0}/Value: {1}\n{2}", key, value->ToText(), error.what()));
      return defaultValue;
    }
  }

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

  std::map<LayerName, WindowLayer> _layers;
  std::map<OnCloseEventKey, OnClose> _onCloseEventDict;
  Engine::Value::Map _windowParams;
  AbstractWindowPartsContainer _parts;
  Engine::Ptr<WindowGuard> _windowGuard;
};
