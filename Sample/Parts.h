// Pages with the icons and the shared widgets of the game.
#pragma once

void ShowIcons();
void ShowParts();
