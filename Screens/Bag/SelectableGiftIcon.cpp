/*
 * Shows a gift with its chosen count and reports steps of one to its owner. It keeps no count
 * itself: the owner handles the step and calls UpdateView with the new state.
 */
#include "Screens/Bag/SelectableGiftIcon.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ContentLongPressValueListener.h"

using namespace Engine;

COMPONENT(SelectableGiftIcon)
FIELDS_IN(SelectableGiftIcon, Component, _giftIcon, rootBgSelected, btnAdd, btnMinus, btnLongPressAdd,
          btnLongPressMinus, textSelectedAmount)

void SelectableGiftIcon::Init(const GiftData& gift, Action<int> onStep) {
  _giftIcon->Init(gift, IconSize::CHOICE);
  auto bind = [&](Ptr<Button> button, ContentLongPressValueListener& held, int step) {
    auto press = [=] {
      // A held press calls this directly, so the button's state is tested here. Once UpdateView
      // disables the button at a limit, further repeats do nothing.
      if (button->interactable) onStep(step);
    };
    button->OnlyOnClick(this, press);
    held.LongPressAction = press;
  };
  bind(btnAdd, *btnLongPressAdd, 1);
  bind(btnMinus, *btnLongPressMinus, -1);
}

void SelectableGiftIcon::UpdateView(int64_t selectedAmount, bool canAdd) {
  textSelectedAmount->text = std::to_string(selectedAmount);
  rootBgSelected->SetActive(selectedAmount > 0);
  btnAdd->interactable = canAdd;
  btnMinus->interactable = selectedAmount > 0;
}
