// Where the template of each window lies. The two that must open before any content is there belong to the
// program.
#pragma once
#include <string>

#include "Scripts/Common/Window/WindowKey.h"

class IConvertWindowNameToAddress {
 public:
  virtual ~IConvertWindowNameToAddress() = default;
  virtual bool IsEmbedded(const WindowKey& name) const = 0;
  virtual std::string Convert(const WindowKey& name) const = 0;
};

class WindowNameToAddressConverter : public IConvertWindowNameToAddress {
 public:
  bool IsEmbedded(const WindowKey& name) const override {
    return name == "ErrorWindow" || name == "MaintenanceWindow";
  }
  std::string Convert(const WindowKey& name) const override;
};
