// A tour through the screens. Each is opened three times and left by its own button, by the back key and by
// the footer; the second time the back key is pressed while it asks the server, too. At the first visit its
// buttons are tapped, and the windows they open closed again. The frame around it must always be that of the
// first time.
#pragma once
#include <string>

#include "Engine/Core/Task.h"

namespace Sample {
// Some screens, by name. Tells each fault and goes on; fails at the end if there were any.
Engine::Task<> Walk(std::string screens);
}  // namespace Sample
