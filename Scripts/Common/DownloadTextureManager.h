// Pictures that lie loose on the content server: banners and news. Those with a version are kept on the
// device.
#pragma once
#include "Engine/Engine.h"

class DownloadTextureManager : public Engine::Component {
 public:
  // Base of the records that name such a picture. Records with a TYPE_VALUE (MstNews: 1002) are a kind of
  // their own when unused pictures are deleted.
  struct DownloadTextureData {
    std::string image_name;  // below the folder given with the load; also the name of its file here
    int version = 0;         // 0 = never stored
    FIELDS(image_name, version)
  };
  struct ImageVersion {  // one stored picture
    std::string fn;      // file name
    int vd = 0;          // its version
    int tv = 0;          // the kind of record that stored it
    FIELDS(fn, vd, tv)
  };
  struct ImageVersionJson {
    std::vector<ImageVersion> v;
    FIELDS(v)
  };
  static constexpr int UNKNOWN_TYPE_VALUE = -1;

  void Init() { LoadVersionFile(); }
  bool IsInited = false;
  void LoadVersionFile();
  // The sprite is there afterwards, or could not be had.
  template <class T>
  Engine::Task<> LoadTexture(std::string dirPath, T item, Engine::Token token = {}) {
    return Load(std::move(dirPath), {item}, GetTypeValue<T>(), std::move(token));
  }
  template <class T>
  Engine::Task<> LoadTexture(std::string dirPath, const std::vector<T>& dtds, Engine::Token token = {}) {
    return Load(std::move(dirPath), {dtds.begin(), dtds.end()}, GetTypeValue<T>(), std::move(token));
  }
  bool IsLoadedSprite(const DownloadTextureData& data) const { return _sprites.contains(data.image_name); }
  Engine::Picture GetSprite(const DownloadTextureData& data) const;
  void CleanLoadedCache() { _sprites.clear(); }
  // Deletes the stored pictures of this kind that the list no longer names.
  template <class T>
  void CheckVersionFile(const std::vector<T>& dtds) {
    Check({dtds.begin(), dtds.end()}, GetTypeValue<T>());
  }
  static std::string TemporaryFolderPath();
  static std::string VersionFilePath() { return TemporaryFolderPath() + "version"; }

 private:
  using List = std::vector<DownloadTextureData>;
  template <class T>
  static constexpr int GetTypeValue() {
    if constexpr (requires { T::TYPE_VALUE; }) return T::TYPE_VALUE;
    return UNKNOWN_TYPE_VALUE;
  }
  static std::string FileOf(const std::string& imageName);  // empty for a name that may not be stored
  Engine::Task<> Load(std::string dirPath, List items, int type, Engine::Token token);
  Engine::Task<> LoadOne(std::string dirPath, DownloadTextureData item, int type, Engine::Token token);
  void Check(const List& items, int type);
  void AddVersionFile(const DownloadTextureData& item, int type);
  void Forget(const std::string& imageName);
  ImageVersion* Find(const std::string& imageName);
  Engine::Task<> SaveLater();

  std::vector<ImageVersion> _versions;
  std::map<std::string, Engine::Picture> _sprites;  // none: the download failed
  int _loading = 0;
  bool _saving = false;
};
