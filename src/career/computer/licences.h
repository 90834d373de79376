#pragma once
// The commission's page: the player buys a licence, changes to another, or buys off his ban.

class Fields;
class oCareer;

struct LicencePage {
    int licenseIndex = 0;  // a Licence

    void fields(Fields& f);
};

// What the commission says to the player when he asks for a Licence.
enum class LicenceOffer { none, levelTooLow, tooDear, purchase, change };
LicenceOffer licenceOffer(int licence);

void updateLicences(oCareer& hub);
void drawLicences(oCareer& hub);
