// A rolling number with all its digits: 1,234,567.
#pragma once
#include "Scripts/Common/UI/CountUpAnim.h"

class TextCountUpAnim : public CountUpAnim {
 protected:
  void Write(int64_t value) override;
  std::optional<int64_t> Shown() const override;
};
