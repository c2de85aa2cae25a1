#include "Screens/GiftPack/GiftPackSubTabs.h"

#include "Screens/Unit/TabMenuButton.h"

using namespace Engine;

COMPONENT(GiftPackSubTabs)
FIELDS_IN(GiftPackSubTabs, Component, _tabTemplate)

void GiftPackSubTabs::Show(const std::vector<Entry>& entries, int selectedId, Action<int> onSelect) {
  _tabs.HideAll();
  if (entries.size() < 2) return;
  for (auto& entry : entries) {
    auto tab = _tabs.Next(_tabTemplate);
    tab->object()->name = Format("SubTab{0}", entry.id);
    tab->SetText(entry.name);
    tab->SetOn(entry.id == selectedId);
    tab->SetBadge(entry.hasBadge);
    tab->Button()->OnlyOnClick(this, [onSelect, id = entry.id] { onSelect(id); });
  }
}
