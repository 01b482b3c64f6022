import { languageOf } from '../i18n/scripts';
import { speak } from '../platform/speech';

/** Cuts off what is being said. In the language of the text: an English voice can't read Tamil. */
export const sayAloud = (text: string) => speak(text, languageOf(text));
