// Where an editor's build watches the parameters of scenes and the requests. On a device nobody does.
#pragma once
#include <string_view>

struct SceneParamMonitor {
  static void SetParam(std::string_view /*key*/, const auto& /*value*/) {}
  static void SetMethod(std::string_view /*name*/, const auto& /*sceneParams*/) {}
};
struct WebApiMonitor {
  static void SetRequest(const auto& /*requestInfo*/) {}
  static void SetResponse(int /*connectID*/, const auto& /*requestOrResult*/) {}
};
