#pragma once
// The commission's page: the player buys a licence, changes to another, or buys off his ban.

class Fields;
class oCareer;

struct LicencePage {
    int licenseIndex = 0;  // a Licence

    void fields(Fields& f);
};

void updateLicences(oCareer& hub);
void drawLicences(oCareer& hub);
