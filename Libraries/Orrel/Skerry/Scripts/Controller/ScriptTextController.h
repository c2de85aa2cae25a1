// The message window: who speaks, what has been said so far, and the mark that asks for a tap. While there
// is nothing to read it fades away.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptTextBalloon.h"

class ScriptRubyController;

class ScriptTextController : public Engine::Component {
 public:
  HAS_FIELDS
  void ClearAll();
  void ClearText();

  const std::string& Owner() const { return _owner; }
  void SetOwner(const std::string& owner);
  // The message is its earlier lines and as much of the present one as has been revealed.
  const std::string& FixedSerif() const { return _fixedSerif; }
  const std::string& LiveSerif() const { return _liveSerif; }
  void SetLiveSerif(const std::string& text);
  void Commit() { _fixedSerif += std::exchange(_liveSerif, {}); }

  bool IsWaitMark() const { return _panelWaitMark->active(); }
  void SetWaitMark(bool isShown) { _panelWaitMark->SetActive(isShown); }
  void SetWindowType(int idx);
  void RefreshWindowType();
  int LastWindowFrameIndex() const { return _lastWindowFrameIndex; }
  bool IsSelecting = false;  // keeps the name plate hidden

  static std::string WithTagsClosed(std::string text);  // those that are cut open
  // The innermost last.
  static std::vector<std::string> CreateUnClosedRichTextTagStack(std::string_view text);

 protected:
  void OnStart() override;
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Redraw();
  void SetMarginTopForRuby();

  Engine::Ptr<Engine::Label> _textSerif, _textOwner;
  Engine::Ptr<Engine::SceneObject> _panelOwner, _panelWaitMark;
  Engine::Ptr<Engine::Element> _iconWaitMark;
  Engine::Ptr<Engine::CanvasGroup> _canvasGroup;
  ScriptTextBalloon::Styles _baloonTypes;
  std::string _owner, _fixedSerif, _liveSerif;
  bool _isUpdate = true;
  int _lastWindowFrameIndex = 0;
};
