// A character of still pictures: each pose has one for each role, such as body and face.
#pragma once
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceChara.h"

class ScriptResourceImageChara : public BaseScriptResourceChara {
 public:
  void AddImage(const std::string& pose, const std::string& role, Vector3 shift, Vector3 resize,
                const std::string& url);

 protected:
  Vector3 HeadPosition() const override;
};
