// One line of the status tab: a name, a value, and a badge when effects have changed it.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Unit/BattleValue.h"

class BattleMenuTabStatusItemUI : public Engine::Component {
 public:
  HAS_FIELDS
  using Item = BattleMenuTabStatusItemUI;
  ENUM_IN_CLASS(DeltaType, NONE, UP, DOWN)
  static constexpr auto STRING_FORMAT_VALUE = "{0:0.##}", STRING_FORMAT_VALUE_PERCENT = "{0:0.00%}";

  void Init(bool isLongWidth);
  // Takes name and percent flag from the master; false when that doesn't know the id.
  bool TryApplyStatusId(int statusId, const std::string& prefix = "");
  Item& UsePercent();
  Item& UseMaxDeltaColor();  // a change colours the maximum in place of the value
  void SetName(const std::string& text) { _txtName->text = text; }

  void SetText(const std::string& text) { _txtValue->text = text; }
  void SetNumber(double value) { SetText(ToText(value)); }
  void SetValueWithMax(int64_t value, int64_t max);
  // `base` is added to both the present value and the one without effects.
  void SetValue(const BattleValue::BuffDouble& buff, double base = 0);
  void SetValue(const BattleValue::CachedValueDouble& cached, double base = 0);
  void SetValue(const BattleValue::BuffLong& buff, const BattleValue::BuffDouble& ratio);
  void SetValue(const BattleValue::BuffSpeed& speed);
  void SetPoints(const BattleValue::BuffDouble& ratio);  // in ten-thousandths
  Item& SetDelta(int64_t current, int64_t base);
  Item& SetDelta(double current, double base);

 private:
  std::string ToText(double value) const;
  void SetWhole(int64_t current, int64_t base);
  void SetFraction(double current, double base);
  void ShowDelta(bool isUp, const std::string& text);
  Engine::Color DeltaColor() const { return _deltaType == DeltaType::UP ? _colorUp : _colorDown; }

  Engine::Ptr<Engine::Label> _txtName, _txtValue, _txtDeltaValue;
  Engine::Ptr<Engine::SceneObject> _objDeltaValue, _objUp, _objDown;
  Engine::Ptr<Engine::Image> _imgDeltaValueBg;
  Engine::Ptr<Engine::Element> _line;
  Engine::Color _colorUp, _colorDown;
  DeltaType _deltaType{};
  bool _isPercent = false, _isMaxDeltaColor = false;
};
