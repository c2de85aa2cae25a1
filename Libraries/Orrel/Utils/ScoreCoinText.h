// A number that counts to its new value after a short pause.
#pragma once
#include "Engine/Ui/Label.h"
#include "Libraries/Orrel/Utils/SecretNumber.h"

class ScoreCoinText : public Engine::Label {
 public:
  HAS_FIELDS
  std::string TextFormat = "{0:#,0}";
  Engine::Event<> OnChangeStart, OnChangeEnd;
  bool IsPause = false;

  int64_t Value() const { return _value; }
  void SetValue(int64_t value);
  void SetValueNoDelay(int64_t value);
  int64_t DisplayValue() const { return _display; }
  void Clear();

 protected:
  void OnUpdate() override;

 private:
  SecretLong _value;
  int64_t _display = -1;
  float _speed = 0, _delay = 0;
};
