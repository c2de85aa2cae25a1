// Base of data that is made in memory on demand and exists once.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Errors.h"
#include "Libraries/Orrel/Utils/Exceptions.h"

template <class T>
class AssetSingleton {
 public:
  static inline bool IsDebugLog = false;
  virtual ~AssetSingleton() = default;

  static T& Instance() {
    if (!_instance)
      throw std::logic_error("インスタンスが存在しません。Create()メソッドを先に呼び出す必要があります。");
    return *_instance;
  }
  static bool HasInstance() { return bool(_instance); }
  static void Create() {
    if (_instance) throw std::logic_error("既にインスタンスが存在します。");
    if (_isLock)
      throw ClosedLoopException(
          "初期化が再帰的に実行されました。OnEnableで自身のInstanceを参照している可能性があります。");
    _isLock = true;
    struct Unlock {
      ~Unlock() { _isLock = false; }
    } unlock;
    std::shared_ptr<T> made(new T, [](T* asset) {
      static_cast<AssetSingleton*>(asset)->OnDisable();
      static_cast<AssetSingleton*>(asset)->OnDestroy();
      delete asset;
    });
    static_cast<AssetSingleton&>(*made).OnEnable();
    _instance = made;
    static_cast<AssetSingleton&>(*made).OnCreate();
  }
  static void Release() { _instance.reset(); }  // whoever still uses it keeps it

 protected:
  virtual void OnEnable() { DebugLog("OnEnable"); }  // before it is stored
  virtual void OnDisable() { DebugLog("OnDisable"); }
  virtual void OnCreate() { DebugLog("OnCreate"); }
  virtual void OnDestroy() { DebugLog("OnDestroy"); }

 private:
  static void DebugLog(const char* hook) {
    if (IsDebugLog) Engine::Log::Write(Engine::LogType::LOG, std::string(Engine::TypeName<T>()) + " " + hook);
  }
  static inline bool _isLock = false;
  static inline std::shared_ptr<T> _instance;
};
