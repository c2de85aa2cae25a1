// The hooks with which a desktop build keeps the proportions of its window. This platform has none.
#pragma once

struct WinNative {
  using Handle = void*;
  static Handle GetWindowHandle(int /*processID*/) { return nullptr; }
  static Handle AddHookForSizing(Handle /*hWnd*/, float /*aspectRatio*/) { return nullptr; }
  static void UnhookForSizing(Handle /*hook*/) {}
  static void SetMinWindowWidth(Handle /*hInst*/, int /*w*/) {}
};
