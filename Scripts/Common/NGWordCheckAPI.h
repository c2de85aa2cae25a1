// What the player has typed is checked here; the player is told when it does not pass.
#pragma once
#include "Engine/Engine.h"

class APIResult;

struct NGWordCheckAPI {
  // The server looks for forbidden words. Whether all texts have passed.
  static Engine::Task<bool> CheckAsync(bool isStrict, std::vector<std::string> texts, Engine::Token token);
  static bool HasPassed(const APIResult& reply);  // of a request that brings the check with it
  static bool AdmitLength(const std::string& name, int minLength, int maxLength);
};
