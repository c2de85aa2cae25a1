// How a camera looks at its scene, to be put on another one.
#pragma once

class MainCameraSettings {};
