import { FITNESS_PROFESSIONALS } from './professionals/fitness';
import { MANNERS, type Manner } from './professionals/manners';
import { NUTRITION_PROFESSIONALS } from './professionals/nutrition';
import type { Professional } from './professionals/professional';

/** Invented ones: nobody real is behind them, and each profile says so. */
export const PROFESSIONALS: Professional[] = [...FITNESS_PROFESSIONALS, ...NUTRITION_PROFESSIONALS];

export const professionalById = new Map(PROFESSIONALS.map((each) => [each.id, each]));

export const fullNameOf = (professionalId: string) => professionalById.get(professionalId)!.fullName;

export const offeringById = new Map(
  PROFESSIONALS.flatMap((professional) =>
    professional.offerings.map((offering) => [offering.id, { ...offering, professional }]),
  ),
);

export const mannerOf = ({ manner }: Professional): Manner => MANNERS[manner];
