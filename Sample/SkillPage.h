// A page that lists what idols, enemies, things and stages do in battles, as the rules themselves say it.
#pragma once

void ShowSkills();
