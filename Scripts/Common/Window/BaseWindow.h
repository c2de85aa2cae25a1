// Base of the earlier windows, whose templates come with the program. It grows a little beyond its size and
// settles; routines registered for the kind of its close run before it fades.
#pragma once
#include "Scripts/Common/Window/AbstractWindow.h"

ENUM(OldWindowName, SHOP_TRADE_UPDATE_CONFIRM, GIFT_PACK_TIME_SALE_ABSET_WINDOW, EVENT_UNIT_EXCHANGE_WINDOW,
     EVENT_SAMPLE_UNIT_ACTIVATE_WINDOW, EVENT_ITEM_EXCHANGE_WINDOW, TWITTER_DETAIL_WINDOW, KEEP_GACHA_LINE_UP,
     PASCUE_DESCRIPTION_WINDOW)

class BaseWindow : public Engine::Component {
 public:
  enum class CloseAttribute { EVERY, APPLY, REVERT };  // the kind of a close
  using OnClose = std::function<Engine::Task<>()>;
  static constexpr float WINDOW_SCALE_MIN = .8f, WINDOW_SCALE_MAX = 1.01f, WINDOW_SCALE_BASE = 1,
                         START_ALPHA = .8f;
  bool IsPlayCloseSE = true, IsPlayClose = true, IsUnscaledTime = false, IsAutoSortOrder = true;

  OldWindowName Name() const { return _name; }
  LayerName Layer() const { return _layer; }
  bool IsCloseCalled() const { return _isCloseCalled; }
  bool IsOpened() const { return _isOpened; }
  Engine::Ptr<Engine::Canvas> Window() const { return object()->GetOrAdd<Engine::Canvas>(); }
  virtual void Close(CloseAttribute closeAttribute = CloseAttribute::EVERY);

 protected:
  virtual Engine::Task<> Init() { co_await Engine::NextFrame(token()); }  // before it shows
  virtual void Open();
  virtual void AfterOpen() { _isOpened = true; }
  virtual Engine::Task<> FadeOut();
  void RegisterOnCloseEvent(OnClose routine, CloseAttribute closeAttribute);

 private:
  friend class OldWindowManager;
  static constexpr float STEP_TIME = .05f;
  struct Pose {
    float alpha, scale;
  };
  Engine::Task<> Setup();
  Engine::Task<> FadeIn();
  Engine::Task<> Move(Pose from, Pose to);  // ends the move under way

  OldWindowName _name{};
  LayerName _layer{};
  bool _isCloseCalled = false, _isOpened = false;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  Engine::Ptr<Engine::Element> _windowScaleRoot;
  Engine::Ptr<Engine::Image> _barragePanel;
  Engine::CancelSource _moving;
};
