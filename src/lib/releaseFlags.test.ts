import { readReleaseFlags } from './releaseFlags';

test.each([
  [' Yes ', true, true],
  ['1', true, true],
  ['TRUE', true, true],
  ['no', false, false],
  ['0', false, false],
  ['', true, false],
  ['on', true, false],
  ['constructor', true, false],
  [undefined, true, false],
])('the setting %j', (setting, marketplace, partners) => {
  const settings = {
    QUVERA_PROFESSIONAL_MARKETPLACE_ENABLED: setting,
    QUVERA_PARTNER_PROGRAMS_ENABLED: setting,
  };
  expect(readReleaseFlags(settings)).toEqual({
    PROFESSIONAL_MARKETPLACE_ENABLED: marketplace,
    PARTNER_PROGRAMS_ENABLED: partners,
    GAMIFICATION_ENABLED: false,
  });
});
