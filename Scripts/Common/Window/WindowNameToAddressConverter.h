// Where the template of each window lies. The two that must open before any content is there belong to the
// program.
#pragma once
#include <string>

#include "Scripts/Common/Window/WindowName.h"

class IConvertWindowNameToAddress {
 public:
  virtual ~IConvertWindowNameToAddress() = default;
  virtual bool IsEmbedded(WindowName windowName) const = 0;
  virtual std::string Convert(WindowName windowName) const = 0;
};

class WindowNameToAddressConverter : public IConvertWindowNameToAddress {
 public:
  bool IsEmbedded(WindowName name) const override {
    return name == WindowName::ERROR || name == WindowName::MAINTENANCE;
  }
  std::string Convert(WindowName windowName) const override;  // an error for the two names without a window
};
