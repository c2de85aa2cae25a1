// Four numbers at once. Other processors than x86 get the same operations from SIMDe, with the same results.
#pragma once
#ifdef __SSE2__
#include <emmintrin.h>
#else
#define SIMDE_ENABLE_NATIVE_ALIASES
#include <simde/x86/sse2.h>
#endif
