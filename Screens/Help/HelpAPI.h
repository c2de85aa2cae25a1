// Fetches the categories of the manual, and the pages of one of them.
#pragma once
#include "Engine/Engine.h"

struct MstHelp {
  int help_index = 0, priority = 0;
  std::string title, body;
  Engine::DateTime open;
  FIELDS(help_index, priority, title, body, open)
};
struct HelpAPI {
  using Items = std::vector<MstHelp>;
  static Engine::Task<Items> LoadIndex(Engine::Token token);
  static Engine::Task<Items> LoadGetSubItemList(int helpIndex,
                                                Engine::Token token);  // highest priority first
};
