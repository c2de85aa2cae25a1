/*
 * Decides which emblems a group may use and in what order they are listed, by matching the master
 * records with the obtained ones on emblem_id.
 */
#include "Screens/Guild/GuildEmblems.h"

#include "Engine/Data/Sort.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;

bool GuildEmblems::IsUnlockEmblem(const MstGuildEmblem& emblem) const {
  return emblem.unlock_type == GuildConst::UNLOCK_TYPE_INIT ||
         std::ranges::count(obtained, emblem.emblem_id, &GuildEmblem::emblem_id) > 0;
}
int GuildEmblems::CountUsable() const {
  return int(std::ranges::count_if(all, [this](auto& emblem) { return IsUnlockEmblem(emblem); }));
}
std::vector<MstGuildEmblem> GuildEmblems::Listed() const {
  auto obtainedAt = [this](const MstGuildEmblem& emblem) {
    auto own = std::ranges::find(obtained, emblem.emblem_id, &GuildEmblem::emblem_id);
    // MAX puts an emblem without a record behind the obtained ones, even one of the initial type
    // that is usable from the start. Among these, display_order decides.
    return own == obtained.end() ? DateTime::MAX : own->update_time;
  };
  auto listed = SortedBy(all, obtainedAt, &MstGuildEmblem::display_order);
  std::erase_if(listed, [this](auto& emblem) { return emblem.is_hide_when_lock && !IsUnlockEmblem(emblem); });
  return listed;
}
