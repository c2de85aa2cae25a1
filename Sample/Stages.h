// The stages of the sample world and the templates that only the content can make.
#pragma once

namespace Sample {
void ProvideTemplates();  // stages, effects, large figures
}
