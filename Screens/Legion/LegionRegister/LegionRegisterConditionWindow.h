// Who of the player's group has applied for the season, by the kind of entry.
#pragma once
#include "Scripts/Common/UserData/Legion.h"
#include "Scripts/Common/Window/VantorWindow.h"

class CachedVerticalList;
class FavoriteIcon;
class ToggleTab;

class LegionRegisterConditionItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const LegionRegisterEntry& entry);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textName, _textLevel, _textActivityValue;
  Engine::Ptr<Engine::SceneObject> _rootImageLeader, _rootImageSubLeader;
};

class LegionRegisterConditionWindow : public VantorWindow {
 public:
  HAS_FIELDS

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;

 private:
  void ShowEntries(ConstLegion::EntryType type);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<CachedVerticalList> _verticalList;
  Engine::Ptr<LegionRegisterConditionItem> _itemTemplate;
  Engine::Ptr<Engine::SceneObject> _objNotExistIndicator;
  std::vector<LegionRegisterEntry> _entries, _filteredList;
};
