/*
 * Shows the server's text for a player's last visit and picks the colours of label and marker from
 * it.
 */
#include "Screens/Friend/LastActiveView.h"

#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(LastActiveView)
FIELDS_IN(LastActiveView, Component, _marker, _text)

static constexpr Color ONLINE_MARKER{165, 240, 250, 191}, ONLINE_TEXT{50, 160, 200},
    OFFLINE_MARKER{90, 90, 135, 191};

void LastActiveView::Show(const std::string& text) {
  // Only this exact word counts as online.
  const bool isOnline = text == "オンライン";
  _text->text = text;
  _text->color = isOnline ? ONLINE_TEXT : ConstUIColor::STRING_WHITE;
  _marker->color = isOnline ? ONLINE_MARKER : OFFLINE_MARKER;
}
