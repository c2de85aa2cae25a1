// `client --page battle`: one battle of the sample world, watched, without the screens around it.
#pragma once

void ShowBattle();
void ShowBattleResult();  // `--page result`
