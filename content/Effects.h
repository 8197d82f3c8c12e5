#pragma once

#include "content/Skins.h"

#include "Platform/Display/ModuleFile.h"

// The module of an animated effect out of one SVG file: frame 3 of effect 7 becomes the exported picture
// GTRes_Skill_7_3. Each is as large as the file, whose origin is the row's pivot (tables/SkillEffectConfig.txt).
ModuleFile MakeEffect(Skins& skins, const QString& path, quint32 identifier);
