import { Children, isValidElement, type ReactNode } from 'react';

/** What widgets call the texts that they draw. */
const TEXTS = ['title', 'label', 'value', 'subtitle', 'text'];

const isText = (node: ReactNode) => typeof node === 'string' || typeof node === 'number';

/** The texts that lie in what a control draws, as far as its own elements tell. */
const textsIn = (content: ReactNode): string[] => {
  const nodes = Children.toArray(content);
  // Pieces of one line, such as a figure and its unit.
  if (nodes.some(isText)) {
    return [nodes.flatMap((node) => (isText(node) ? String(node) : textsIn(node))).join('')];
  }
  return nodes.flatMap((node) => {
    if (!isValidElement<Record<string, unknown>>(node) || node.props['aria-hidden']) return [];
    const own = TEXTS.map((name) => node.props[name]).filter((text) => typeof text === 'string');
    return [...own, ...textsIn(node.props.children as ReactNode), ...textsIn(node.props.end as ReactNode)];
  });
};

/** 1,373 is the same as 1373, and 02 as 2. */
const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .replace(/(\d),(?=\d)/g, '$1')
    .match(/[\p{L}\p{M}\p{N}]+/gu)
    ?.map((word) => word.replace(/^0+(?=\d)/, '')) ?? [];

/** Written the same in every language, and said by the name in its own words. */
const UNITS = ['kcal', 'min'];
/** "min" for "minutes" and "M" for "Monday", but not 1 for 17, nor "no" for "notes". */
const SHORT = /^(\p{L}\p{M}*|\p{L}{3}.*)$/u;

/**
 * What a control shows beyond its name, for whoever hears the page: a screen reader says nothing of what lies in a control
 * that has a spoken name. A single text is the name itself, in other words.
 */
export const unsaid = (content: ReactNode, name: string) => {
  const texts = textsIn(content);
  if (texts.length < 2) return undefined;
  const said = wordsOf(name);
  const isSaid = (word: string) =>
    UNITS.includes(word) ||
    said.some((other) => other === word || (SHORT.test(word) && other.startsWith(word)));
  const rest = texts.filter((text) => !wordsOf(text).every(isSaid));
  return rest.join(', ') || undefined;
};
