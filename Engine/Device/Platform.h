// The distribution platform around the game: it names the player, forwards requests to the game server,
// inspects what players write and has menus of its own.
#pragma once
#include "Engine/Core/Scene.h"

namespace Engine {
struct PlatformError : std::runtime_error {
  using runtime_error::runtime_error;
};

class Platform {
 public:
  struct Settings {
    std::string appId, consumerKey, consumerSecret, signaturePublicKey, environment, developmentMode,
        gameName;
    int webViewTimeout = 15000;  // milliseconds
  };
  enum Status { NONE, SUCCESS, ERROR, ALREADY_INITIALIZED };
  struct Initialized {
    Status status = NONE;
    std::string message, gamesId;
  };
  using Pairs = std::vector<std::pair<std::string, std::string>>;
  struct Posted {
    int httpStatus = 0, rc = 0;
    std::string body;  // Base64
    Pairs headers;
  };
  struct Inspected {
    std::vector<std::string> textIds;  // of the answer's entries
    std::string data;
  };

  virtual ~Platform() = default;
  // Failures to answer at all are PlatformErrors.
  virtual Task<Initialized> Initialize(Settings settings) = 0;
  virtual Task<Posted> PostMakeRequest(std::string url, Pairs fields) = 0;
  virtual Task<Inspected> Inspect(std::string method, std::string appId, std::string textId,
                                  std::string text) = 0;
  virtual Ptr<SceneObject> MakeNavigation() = 0;  // the drawer that slides over the game
  virtual void OpenMenu(int number) = 0;
};

// Stands in for the platform on a plain desktop: make-requests go to the game server as form posts, and every
// text is accepted and numbered.
std::unique_ptr<Platform> MakeLocalPlatform();
}  // namespace Engine
