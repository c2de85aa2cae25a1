// The marks of all other contents, as the two replies of the home screen bring them.
#pragma once

class APIResult;

struct HomeBadges {
  static void ApplyIndex(const APIResult& reply);
  static void ApplySeparated(const APIResult& reply);  // comes when the screen is already shown
};
