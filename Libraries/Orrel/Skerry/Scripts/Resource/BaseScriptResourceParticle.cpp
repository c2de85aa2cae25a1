#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResourceParticle.h"

#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"

using namespace Engine;

void BaseScriptResourceParticle::AddParticle(Vector3 shift, Vector3 resize, const std::string& url) {
  if (url.empty()) throw ScriptResourceException("URLが無効です。");
  Load<Ptr<SceneObject>>(url, [=, this](Ptr<SceneObject> effect) { Place(effect, shift, resize); });
}
