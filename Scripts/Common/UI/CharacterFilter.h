// Chooses one of the idols by name, or all.
#pragma once
#include "Engine/Engine.h"

class ScrollSelectUI;

class CharacterFilter : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  static constexpr int FILTER_ALL_INDEX = 0;
  std::function<void()> OnChangeChara;
  void SetCharaFilter();
  int SelectedCharaId() const;  // 0: all
  bool IsAllSelected() const;
  void Build(const std::string&) override;

 private:
  Engine::Ptr<ScrollSelectUI> _scrollSelectUI;
  std::vector<int> _charaIDList;
};

// A line of a table of bonuses: what a status is now and what it will be.
class BuffStatusView : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  void Show(std::string title, double value, double plusValue, bool isPercentageValue);
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Label> _statusTitle, _statusValueText, _plusValueText;
};
