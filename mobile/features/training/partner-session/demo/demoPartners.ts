import type { SessionPartner } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { shippedPictureAddress } from '#/platform/images/shippedPictureAddress';
import { FACE_PICTURES } from './faces/facePictures.table';

/** The made-up people of the demo. */
export const DEMO_PARTNER: SessionPartner = {
  id: 'demo-leo',
  name: 'Leo Brandt',
  avatarUri: shippedPictureAddress(FACE_PICTURES.leo),
  color: '#3B82F6',
  gender: 'Male',
  status: 'active',
  joinedAt: 1,
};

export const DEMO_PARTNER_2: SessionPartner = {
  id: 'demo-nia',
  name: 'Nia Castellan',
  avatarUri: null,
  color: '#EF4444',
  gender: 'Female',
  status: 'active',
  joinedAt: 2,
};
