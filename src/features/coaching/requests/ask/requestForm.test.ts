import type { ProfessionalOffering } from '../../../../api/coaching/professionals';
import { translate } from '../../../../i18n/translate';
import { feeOf, serviceName } from '../../page/serviceTexts';
import { costLine, servicesToAsk } from './requestForm';

const offering: ProfessionalOffering = {
  id: 'o1',
  label: 'Strength session',
  serviceType: 'fitness',
  durationMinutes: 45,
  priceCents: 120_000,
  gstCents: 21_600,
  totalCents: 141_600,
};
const free = { ...offering, priceCents: 0, gstCents: 0, totalCents: 0 };

test('the whole cost is told before anybody is asked', () => {
  expect(costLine(offering, translate)).toBe('₹1,200 + ₹216 GST = ₹1,416');
  expect(costLine(free, translate)).toBe('GST is added on top.');
  expect(costLine(undefined, translate)).toBe('GST is added on top.');
  expect([feeOf(offering, translate), feeOf(free, translate)]).toEqual(['₹1,200', 'Free']);
});

test('a service without a name or kind of its own is still called and asked for', () => {
  expect(serviceName({ ...offering, label: '' }, translate)).toBe('Fitness Coaching');
  expect(serviceName({ ...offering, label: null, serviceType: null }, translate)).toBe('Combined Session');
  const both = { verifiedServices: ['fitness', 'nutrition'] as ('fitness' | 'nutrition')[] };
  expect(servicesToAsk(offering, both)).toEqual(['fitness']);
  expect(servicesToAsk({ ...offering, serviceType: null }, both)).toEqual(['fitness', 'nutrition']);
  expect(servicesToAsk(undefined, both)).toEqual([]);
});
