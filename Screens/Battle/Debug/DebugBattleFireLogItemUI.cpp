/*
 * Draws one log entry into a row or into the detail box. Set applies the indent each time, but
 * rewrites texts, colour and icons only when the entry differs from the one shown last.
 */
#include "Screens/Battle/Debug/DebugBattleFireLogItemUI.h"

#include "Scripts/AssetCatalog/Loader/UnitIllustLoader.h"

using namespace Engine;

COMPONENT(DebugBattleFireLogItemUI)
FIELDS_IN(DebugBattleFireLogItemUI, Component, _body, _txtUpTime, _txtParentChainKey, _txtChainKey, _txtEvent,
          _txtTitle, _txtSubTitle, _imgEvent, _imgFireUnit, _imgTargetUnit, _buttonDetail, _buttonEvent,
          _eventColors, _isWholeDetail)

void DebugBattleFireLogItemUI::Set(const DebugBattleFireLog::Log& log, int indent) {
  const bool isTrigger = log.Type == DebugBattleFireLog::LogType::EVENT_TRIGGER, hasChain = log.ChainKey > 0;
  // Comes before the early return, because the same entry can reappear at another depth when a
  // thread is opened or closed.
  _body->Fill(float(indent) * ITEM_INDENT_WIDTH);
  if (std::exchange(_shownId, log.Id) == log.Id) return;
  _txtUpTime->text = Format("{0:00.000}", log.UpTime);
  _txtParentChainKey->text = hasChain ? std::to_string(log.ParentChainKey) : "";
  _txtChainKey->text = hasChain ? std::to_string(log.ChainKey) : "";
  _txtEvent->text =
      isTrigger ? log.Joint : Format("{0}\n{1}", log.Joint, DebugBattleFireLog::GetLogTypeText(log.Type));
  // Indexed by the value of the type, so the list needs five colours; at() throws if one is
  // lacking.
  _imgEvent->color = _eventColors.at(size_t(log.Type));
  _txtTitle->text = log.Title;
  _txtSubTitle->text = _isWholeDetail ? log.Detail : log.SubTitle;
  LoadIcon(_imgFireUnit, log.FireUnit);
  LoadIcon(_imgTargetUnit, log.TargetUnit);
}
void DebugBattleFireLogItemUI::LoadIcon(Ptr<Image> image,
                                        const std::optional<DebugBattleFireLog::BattleLogUnit>& unit) {
  // Clears the icon explicitly, or a reused row would keep that of its former entry.
  if (!unit || unit->UnitId < 1) return ImageAttach::Clear(image, ImageAttach::Hide::COMPONENT);
  ImageAttach::Load(image, ImageAttach::Hide::COMPONENT, Format(UnitIllustLoader::ICON_PATH, unit->UnitId));
}
