import type { Service } from '../../content/professionalList';

/** Where a session takes place. Nobody can own an address under .example, so that no link leads to strangers. */
export const meetingPlace = ({ mode, professional }: Service, bookingId: string) => {
  if (mode === 'video') return `https://meet.quvera.example/${bookingId.slice(0, 8)}`;
  return mode === 'in_person' ? professional.studio! : null;
};
