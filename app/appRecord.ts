import { buildSetting } from '@kelvo/platform/environment';

export const configFile = {
  name: 'Kelvo',
  displayName: 'Kelvo',
  userAgent: 'Kelvo-EU',
  staffEmailDomain: 'team.kelvo.example',
  rodez: { relayingPartyId: buildSetting('RODEZ_RELYING_PARTY_ID') ?? '' },
  programs: {
    IBS: { id: 5, w0: { id: 63 }, t0: { id: 13, slug: 'IBS-main' }, allowGesundheitsIDLogin: false },
    IBD: { id: 6, w0: { id: 226 }, t0: { id: 46, slug: 'ibd-main' } },
    HB: { id: 7, w0: { id: 225 }, t0: { id: 50, slug: 'HB-main' } },
  },
  // Read by the update service's tools, not by the app.
  slug: 'kelvo-eu',
  runtimeVersion: '2.1.24',
  isMandatory: true,
  updates: {
    projectId: buildSetting('UPDATE_PROJECT_ID') ?? '',
    url: buildSetting('UPDATE_URL') ?? '',
    codeSigningCertificate: '../../certs/certificate.pem',
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
  },
};
