// The marks of all other contents, as the two replies of the home screen bring them. A mark that the server
// decides is one line in the tables of this source; one that follows from what the client knows is a rule in
// the …BadgeUtil of the place where it is shown: the frame, the field, the territory, or an idol.
#pragma once

class APIResult;

struct HomeBadges {
  static void ApplyIndex(const APIResult& reply);
  static void ApplySeparated(const APIResult& reply);  // comes when the screen is already shown
};
