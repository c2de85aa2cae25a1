// Chooses one of the idols by name, or all.
#pragma once
#include "Engine/Engine.h"

class ScrollSelectUI;

class CharacterFilter : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int FILTER_ALL_INDEX = 0;
  std::function<void()> OnChangeChara;
  void SetCharaFilter();
  int SelectedCharaId() const;  // 0: all
  bool IsAllSelected() const;

 private:
  Engine::Ptr<ScrollSelectUI> _scrollSelectUI;
  std::vector<int> _charaIDList;
};
