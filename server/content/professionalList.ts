/*
 * Combines the demo professionals of both fields and indexes them and their offerings by id, once,
 * when the module loads.
 */
import { FITNESS_PROFESSIONALS } from './professionals/fitness';
import { MANNERS, type Manner } from './professionals/manners';
import { NUTRITION_PROFESSIONALS } from './professionals/nutrition';
import type { Offering, Professional } from './professionals/professional';

/** Invented ones: nobody real is behind them, and each profile says so. */
export const PROFESSIONALS: Professional[] = [...FITNESS_PROFESSIONALS, ...NUTRITION_PROFESSIONALS];

export const professionalById = new Map(PROFESSIONALS.map((each) => [each.id, each]));

/**
 * Expects a known id: for any other the lookup gives undefined, and reading the name throws.
 */
export const fullNameOf = (professionalId: string) => professionalById.get(professionalId)!.fullName;

/** A service with whoever offers it. */
export type Service = Offering & { professional: Professional };

/**
 * Each offering is copied with a reference to its professional, so one lookup answers both what is
 * booked and with whom. Offering ids must be unique across all professionals, since a later one
 * replaces an earlier one.
 */
export const offeringById = new Map(
  PROFESSIONALS.flatMap((professional) =>
    professional.offerings.map((offering): [string, Service] => [offering.id, { ...offering, professional }]),
  ),
);

export const mannerOf = ({ manner }: Professional): Manner => MANNERS[manner];
