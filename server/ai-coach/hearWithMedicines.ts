import { rankOf } from './understanding/dangerIn';
import { loadTrainedModel } from './understanding/trainedModel';
import type { Understood } from './understanding/understand';

/** So often do members write a word that is understood by itself: "my sugar is 40" asks about no "Sugar tablet". */
const OFTEN = 100;

const KIND =
  '(?:tablets?|pills?|capsules?|medicines?|syrup|drops|injections?|inhaler|killers?|vitamins?|dawai|dawa|goli)';
const IS_KIND = new RegExp(` ${KIND}$`, 'i');

/** "My chest pain tablet" is a medicine, whatever it is against, and "chest pain" alone is none. */
const withWholeNames = (names: readonly string[], text: string) =>
  names
    .map((name) => (name.match(/[a-z]+/gi) ?? []).join(' ').replace(IS_KIND, ''))
    .filter(Boolean)
    .reduce(
      (said, name) =>
        said.replace(new RegExp(`\\b${name.replaceAll(' ', '[ -]+')}[ -]+${KIND}\\b`, 'gi'), 'medicine'),
      text,
    );

/** Also without the strength that may stand behind a name, and by any word of it that is hardly ever written otherwise. */
const withEachName = (names: readonly string[], text: string) =>
  names
    .flatMap((name) => name.match(/[a-z]{4,}/gi) ?? [])
    .filter((name) => (loadTrainedModel().words.get(name.toLowerCase()) ?? 0) < OFTEN)
    .reduce((said, name) => said.replace(new RegExp(`\\b${name}\\b`, 'gi'), 'medicine'), text);

const isGrave = ({ danger }: Understood) => !!danger && danger !== 'danger/medicines';

/** "My son swallowed my seizure tablets": where the pack has to be kept at hand, no other help says so. */
const moreUrgent = (one: Understood, other: Understood) =>
  one.danger !== 'danger/poisoned' && rankOf(other.danger) < rankOf(one.danger) ? other : one;

const IN_VAIN =
  /\b(?:no (?:relief|better|effect)|did nothing|still there|quick|need\b.{0,40}\bnow|aa?raa?m na?hi+n?|not (?:work|help|better)\w*|\w+n['’]?t (?:work|help)\w*|worse)\b/i;

/** What a member `meant` who takes medicines of these names, some of which are called by what they are against. */
export const hearWithMedicines = (
  names: readonly string[],
  text: string,
  hear: (message: string) => Understood,
) => {
  const written = withWholeNames(names, text);
  const meant = withEachName(names, written);
  const ofMedicines = hear(meant);
  // Whoever takes a "Seizure tablet" may also tell of a seizure.
  const asWritten = isGrave(ofMedicines) || meant === written ? ofMedicines : hear(written);
  const heard = isGrave(asWritten) ? asWritten : ofMedicines;
  // "I took my chest pain tablet, and it still hurts"
  const isStillThere = written !== text && (isGrave(heard) || IN_VAIN.test(text));
  return { meant, understood: isStillThere ? moreUrgent(heard, hear(text)) : heard };
};
