// `client --page battle`: one battle of the sample world, watched, without the screens around it. `--page boss` and `--page tutorial`, too.
#pragma once

void ShowBattle(int stage, bool isTutorial = false);
void ShowBattleResult(bool isWin);  // `--page result` and `--page lose`
