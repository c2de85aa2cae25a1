#include "Scripts/Common/Window/WindowNameToAddressConverter.h"

#include <map>
#include <stdexcept>

#include "Scripts/Common/Window/WindowName.h"

static std::string TemplateName(WindowName name) {
  // Windows whose names do not follow from their members.
  static const std::map<WindowName, const char*> own{
      {WindowName::CHECK_BOX_WINDOW, "CheckboxWindow"},
      {WindowName::GRAPHICS_SETTING, "GraphicSettingWindow"},
      {WindowName::MAIN_UNI_LIST, "MainUnitListWindow"},
      {WindowName::EQUIPMENT_EQUIP, "EquipEquipmentWindow"},
      {WindowName::ARTIFACT_EQUIP, "EquipArtifactWindow"},
      {WindowName::ARTIFACT_EXCHANGE, "ExchangeArtifactWindow"},
      {WindowName::GUILD_HUNT_EXPILSION, "GuildHuntExpulsionWindow"},
      {WindowName::BAG_ITEM_SELECT_ITEM2, "BagItemSelectItemWindow2"},
      {WindowName::BAG_ITEM_SELECT_ITEM3, "BagItemSelectItemWindow3"},
      {WindowName::PVP_GLORY_HISTORY, "PvpGloryHistoryListWindow"},
      {WindowName::RANK_UP_SELECT_MATERIAL_WIDNOW, "RankUpSelectMaterialWindow"},
      {WindowName::JOB_BUFF_SKILL_INFO_POP_UP_WINDOW, "JobBuffSkillInfoPopupWindow"},
      {WindowName::PARTY_EXCHANGE_WINDOW_S, "PartyExchangeWindowS"},
      {WindowName::RECEIVE_WINDOW_S, "ReceiveWindowS"},
      {WindowName::ACQUIRABLE_REWARD_S_WINDOW, "AcquirableRewardWindowS"},
      {WindowName::ACQUIRABLE_REWARD_L_WINDOW, "AcquirableRewardWindowL"},
      {WindowName::GIFT_PACK_SUBSCRIPTION_SERVER_SELECT_WINDOW, "GiftPackSubscriptionSelectServerWindow"},
      {WindowName::ACCOUNT_SERVER_LIST_WINDOW, "AccountSelectWindow"},
      {WindowName::LABYRINTH_ENEMY_INFO_DETAILS, "LabyrinthEnemyDetailsWindow"},
      {WindowName::LABYRINTH_COMMON_DIALOGUE, "LabyrinthCommonDialogWindow"},
      {WindowName::LABYRINTH_BACKGROUND_RESULT_WINDOW, "LabyrinthBackGroundResultWindow"},
      {WindowName::LEGION_REGSITER_CONDITION, "LegionRegisterConditionWindow"},
      {WindowName::DUNGEON_OPEN_WINDOW, "DungeonOpeningWindow"},
      {WindowName::DUNGEON_REWARD_WINDOW, "DungeonRewardDialogWindow"},
      {WindowName::DUNGEON_GIMMICK, "DungeonGimmickObjectWindow"},
      {WindowName::DUNGEON_GIMMICK_MERCENARY, "DungeonUnitFreeAcquisitionWindow"},
      {WindowName::ASSITANT_WINDOW, "AssistantWindow"},
      {WindowName::ASSITANT_EXECUTE_WINDOW, "AssistantExecuteWindow"},
      {WindowName::ASSITANT_LOG_WINDOW, "AssistantLogWindow"},
      {WindowName::MEMORY_PIECE_DETAL, "MemoryPieceDetailWindow"},
      {WindowName::FEATURING_EXCHANGE_CONFIRM_WINDOW, "EventFeaturingExchangeConfirmWindow"},
      {WindowName::FEATURING_RENTAL_CONFIRM_WINDOW, "EventFeaturingRentalConfirmWindow"},
  };
  if (auto it = own.find(name); it != own.end()) return it->second;
  const std::string* member = NamesOf(name).Find(int64_t(name));
  if (!member || name == WindowName::LEGION_WEAPON_LINK_WINDOW || name == WindowName::DUNGEON_OPENING_WINDOW)
    throw std::out_of_range("no window has the name " + (member ? *member : std::to_string(int(name))));
  std::string out;
  bool up = true;
  for (char c : *member) {
    if (c != '_') out += up ? c : char(std::tolower(uint8_t(c)));
    up = c == '_';
  }
  return out.ends_with("Window") ? out : out + "Window";
}
WindowKey::WindowKey(WindowName name) : WindowKey(TemplateName(name)) {}

std::string WindowNameToAddressConverter::Convert(const WindowKey& name) const {
  const std::string file = name.Template.substr(0, name.Template.find_last_not_of("0123456789") + 1);
  return IsEmbedded(name) ? "EmbeddedScreen/Window/" + file : "Window/" + file + ".template";
}
