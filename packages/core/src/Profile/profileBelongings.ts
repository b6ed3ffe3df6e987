import { userProfileImagePath, userProfileImageUri } from '@kelvo/app-config/constants';
import { documents } from '@kelvo/platform/files';

import { type Belongings } from '../Effects';

/** The picture never leaves the device. */
export const profileBelongings: Belongings = {
  keys: [userProfileImagePath, userProfileImageUri],
  files: [{ folder: documents, name: /^profile/ }],
};
