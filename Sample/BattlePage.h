// `client --page battle`: one battle of the sample world, watched, without the screens around it. `--page boss`, too.
#pragma once

void ShowBattle(int stage);
void ShowBattleResult();  // `--page result`
