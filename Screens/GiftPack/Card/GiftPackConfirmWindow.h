// Asks before a pack is bought: what it holds and what it costs. Its select boxes are filled in here, unless
// that has been done before.
#pragma once
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftPackCurrencyPanel;
class GiftPackPicture;
class SelectBoxIcon;

class GiftPackConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using Choices = MstGiftPackGiftSet::SelectDict;

  // `onApply` runs as the window closes.
  void Init(const MstGiftPack& pack, bool canPurchase, Engine::Action<Choices> onApply,
            const std::optional<Choices>& given = {});
  // A free pack needs no confirmation.
  static void ConfirmUnlessFree(const MstGiftPack& mstGiftPack, bool canPurchase,
                                Engine::Action<Choices> onApply);

 private:
  bool AddContent(const MstGiftPackGiftSet& set,
                  const std::optional<Choices>& given);  // false: a choice is missing

  Engine::Ptr<Engine::Label> _textName, _textDetail, _textLack;
  Engine::Ptr<GiftPackPicture> _picture;
  Engine::Ptr<GiftPackCurrencyPanel> _currencyPanel;
  Engine::Ptr<Engine::SceneObject> _content;
  Engine::Ptr<Engine::Button> _buttonApply;

  std::vector<Engine::Ptr<SelectBoxIcon>> _selectBoxes;
};
