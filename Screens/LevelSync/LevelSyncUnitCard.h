// One of the idols who give the common level: her portrait in her label's colours, her name and her level.
#pragma once
#include "Engine/Engine.h"

struct UserUnit;

class LevelSyncUnitCard : public Engine::Component {
 public:
  HAS_FIELDS
  void SetUI(const UserUnit& userUnit);
  void SetOnClickAction(std::function<void()> onClick) { _btnSelf->OnlyOnClick(this, std::move(onClick)); }
  Engine::Ptr<Engine::Label> TextLevel() const { return _textLevel; }

 private:
  Engine::Ptr<Engine::Image> _imgUnit, _imgBg, _textNameBg;
  Engine::Ptr<Engine::Button> _btnSelf;
  Engine::Ptr<Engine::Label> _textCharaName, _textLevel;
};
