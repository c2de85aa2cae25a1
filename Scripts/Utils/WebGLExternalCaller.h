// The bridge to the page that hosts a browser build. Here there is no page: the answers are fixed.
#pragma once
#include "Engine/Engine.h"

class WebGLExternalCaller : public Engine::Component {
 public:
  struct MakeRequestPostParams {
    FIELDS(c, f, vt, app_v)
    std::string c, f, vt;
    int app_v = 0;
  };
  struct MakeRequestParams {  // what the page is handed
    FIELDS(URL, POST, OBJECT_NAME, FUNCTION)
    std::string URL;
    MakeRequestPostParams POST;
    std::string OBJECT_NAME, FUNCTION;  // whom it calls back
    std::string ToString() const;       // as JSON
  };
  struct MakeRequestResult {
    std::string RECEIVE;  // the reply in Base64
    bool IsEmpty() const { return RECEIVE.empty(); }
    bool operator==(const MakeRequestResult&) const = default;
  };
  using Response = std::function<void(const std::string& base64)>;  // empty after a failure

  Engine::Reactive<MakeRequestResult> LastMakeRequestResult;

  static std::string RequestVuvirAppID() { return "-1"; }
  static void RequestOpenWindow(const std::string& /*url*/) {}
  static void RequestAuthed(const std::string& /*param*/) {}
  int getVuvirAppID() const { return -1; }
  void reloadApp() {}
  void oppenWindow(const std::string& /*url*/) {}
  virtual Engine::Task<> makeRequest(std::string url, std::string c, std::string f, int appv,
                                     Response response);
  void OnReceiveMakeRequest(std::string_view result);  // JSON
};
