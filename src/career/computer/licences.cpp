#include "career/computer/licences.h"

#include "career/hub/hub.h"
#include "engine/fields.h"

void LicencePage::fields(Fields& f) { f("licenseIndex", licenseIndex); }

void updateLicences(oCareer& hub) {
    if (hub.keyBack) hub.backToMenu();
}

void drawLicences(oCareer&) {}
