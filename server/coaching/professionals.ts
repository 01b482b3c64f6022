import * as v from 'valibot';
import type {
  OfferingServiceType,
  ProfessionalFilters,
  ProfessionalSort,
} from '../../src/api/coaching/professionals';
import { MAX_TEXT_LENGTH } from '../../src/lib/maxTextLength';
import { area } from '../frame/area';
import { calendarDate, oneOf, text } from '../frame/schemas';
import { catchUpCoaching } from './catchUpCoaching';
import { findProfessionals } from './finding/directory';
import { timesOn } from './finding/freeTimes';
import { knownProfessional } from './finding/knownProfessional';
import { photoOf } from './finding/photos';
import { profileFor } from './profile';

const filters = v.object({
  search: v.optional(text(MAX_TEXT_LENGTH.search)),
  serviceType: v.optional(oneOf<OfferingServiceType>()(['fitness', 'nutrition', 'combined'])),
  sort: v.optional(oneOf<ProfessionalSort>()(['experience', 'price'])),
  gender: v.optional(oneOf<ProfessionalFilters['gender']>()(['male', 'female'])),
  language: v.optional(
    oneOf<ProfessionalFilters['language']>()(['en', 'hi', 'ta', 'te', 'kn', 'mr', 'bn', 'gu', 'ml', 'pa']),
  ),
});

export const professionals = area('/coaching/professionals', (tools) => {
  const { get, member, db, clock } = tools;

  get('/', { query: filters }, ({ query }) => ({ items: findProfessionals(query) }));

  get('/:professionalId', ({ params }) => {
    const professional = knownProfessional(params.professionalId);
    catchUpCoaching(tools, member().id);
    return profileFor(tools, member().id, professional);
  });

  get('/:professionalId/photo', ({ params }) => {
    const photo = photoOf(knownProfessional(params.professionalId));
    return { photo: photo && { imageData: photo.imageData } };
  });

  get('/:professionalId/availability', { query: v.object({ date: calendarDate }) }, ({ params, query }) =>
    timesOn(db, knownProfessional(params.professionalId), query.date, clock.now(), member().id),
  );
});
