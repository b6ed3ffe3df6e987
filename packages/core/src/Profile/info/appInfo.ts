import { BUILD_TIMESTAMP } from '@kelvo/app-config/constants';
import { now } from '@kelvo/platform/clock';

import { type ProgramType } from '../../Account';
import { HB_INFO_LINK, IBD_INFO_LINK, IBS_INFO_LINK } from '../../Features/TwoFactorAuthentication/components';
import { ConformityMark, FactoryOutline, FactorySymbol, ManualSymbol, MedicalDeviceSymbol } from '../../Images/Profile';
import { type FormatMessage, formatDate } from '../../Language';

const products = {
  IBS: { title: 'profile.more.appInfo.kelvo', description: 'profile.more.appInfo.description.ibs', manual: IBS_INFO_LINK },
  IBD: { title: 'profile.more.appInfo.kelvo.IBD', description: 'profile.more.appInfo.description.ibd', manual: IBD_INFO_LINK },
  HB: { title: 'profile.more.appInfo.kelvo.heartburn', description: 'profile.more.appInfo.description.hb', manual: HB_INFO_LINK },
} as const;

/** Development builds have no timestamp and count as built just now. */
export const releaseDate = (): Date => (BUILD_TIMESTAMP ? new Date(BUILD_TIMESTAMP) : now());

/** The label that a medical device must carry. Each program is a product of its own. */
export function appInfo(formatMessage: FormatMessage, programType: ProgramType = 'IBS') {
  const { title, description, manual } = products[programType];
  const date = formatDate(releaseDate(), 'YYYY-MM-DD');
  return {
    title: formatMessage({ id: title }),
    description: formatMessage({ id: description }),
    sections: [
      { icon: FactorySymbol, text: formatMessage({ id: 'profile.more.appInfo.companyInfo' }) },
      { icon: FactoryOutline, text: formatMessage({ id: 'profile.more.appInfo.releaseDate' }, { date }) },
      { icon: MedicalDeviceSymbol, text: formatMessage({ id: 'profile.more.appInfo.appDescription' }) },
      { icon: ConformityMark, text: formatMessage({ id: 'profile.more.appInfo.appMadeInCompliance' }) },
      { icon: ManualSymbol, text: formatMessage({ id: 'profile.more.appInfo.appManual' }), link: manual },
    ],
  };
}
