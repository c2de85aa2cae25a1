// Controls: buttons, switches, sliders, drop-downs.
#pragma once
#include "Engine/Ui/Input.h"
#include "Engine/Ui/Label.h"
#include "Engine/Ui/Touch.h"

namespace Engine {
// Base of what can be pressed. It gives a little under the finger.
class Selectable : public Component, public PressHandler {
 public:
  HAS_FIELDS
  bool interactable = true;   // off: takes touches but does nothing
  bool dims = true;           // turns grey while it is not interactable, with all below
  float pressedScale = .96f;  // 1: it stays as it is

  bool IsInteractable() const;  // and no group above is switched off
  bool pressed() const { return _pressed; }
  static Ptr<SceneObject> selected();  // the control used last
  static void Select(Ptr<SceneObject> object);

 protected:
  void OnPress(const Pointer&) override;
  void OnRelease(const Pointer&) override;
  void OnDisable() override;

 private:
  friend class ShownElements;
  bool Give();  // true while it moves
  bool _pressed = false, _grey = false;
  float _give = 0;  // how far it is pressed in
};

class Button : public Selectable, public ClickHandler {
 public:
  Event<> clicked;
  void Press() { clicked(); }  // as a tap does, whether it is interactable or not
  // Replaces all that code has added.
  template <class O, class F>
  void OnlyOnClick(O* owner, F f) {
    clicked.Clear();
    clicked.Add(owner, std::move(f));
  }

 protected:
  void OnClick(const Pointer&) override;
};

// Raises `held` once after `holdTime`, then every frame while it is held; the release is then no click.
class LongPress : public Component, public PressHandler {
 public:
  HAS_FIELDS
  float holdTime = .5f;
  Event<> began, held, ended;

 protected:
  void OnPress(const Pointer&) override;
  void OnRelease(const Pointer&) override;
  void OnUpdate() override;
  void OnDisable() override;

 private:
  void Stop();
  double _since = -1;
  bool _long = false;
};

class ToggleGroup;
class Toggle : public Selectable, public ClickHandler {
 public:
  HAS_FIELDS
  Ptr<ToggleGroup> group;
  Ptr<SceneObject> mark;  // shown while it is on
  Event<bool> changed;    // by a tap or by code
  bool isOn() const { return _on; }
  void Set(bool on);
  void SetSilently(bool on);

 protected:
  void OnClick(const Pointer&) override;
  void OnEnable() override;

 private:
  friend class ToggleGroup;
  void Show();
  bool _on = false;
};
class ToggleGroup : public Component {  // at most one of its toggles is on
 public:
  HAS_FIELDS
  bool allowSwitchOff = false;
  std::vector<Ptr<Toggle>> Toggles() const;  // that are shown
  Ptr<Toggle> Active() const;
};

class Slider : public Selectable, public DragHandler {
 public:
  HAS_FIELDS
  float min = 0, max = 1;
  bool wholeNumbers = false;
  Ptr<Element> fill, handle;  // stretched from the left; moved along
  Event<float> changed;       // by a drag or by code
  float value() const { return _value; }
  void Set(float value);
  void SetSilently(float value);
  void SetRange(float least, float most);  // and keeps the value inside

 protected:
  void OnPress(const Pointer&) override;
  void OnDrag(const Pointer&) override;
  void OnEnable() override;

 private:
  void Show();
  float _value = 0;
};

// Shows one of its options and opens a list of all. The rows are copies of `row`, a button with a label.
class Dropdown : public Selectable, public ClickHandler {
 public:
  HAS_FIELDS
  std::vector<std::string> options;
  Ptr<Label> caption;
  Ptr<SceneObject> row;
  Event<int> changed;
  int value() const { return _value; }
  void Set(int index);
  void SetSilently(int index);
  void ClearOptions();
  void AddOptions(const std::vector<std::string>& more);
  bool isOpen() const { return bool(_list); }
  void Open(), Close();

 protected:
  void OnClick(const Pointer&) override;
  void OnDisable() override;
  virtual void FillRow(Ptr<SceneObject> row, int index);

 private:
  int _value = 0;
  Ptr<SceneObject> _list;
};
}  // namespace Engine
