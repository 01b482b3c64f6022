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
    return [...own, ...textsIn(node.props.children as ReactNode)];
  });
};

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];

/**
 * What a control shows beyond its name, for whoever hears the page: a screen reader says nothing of what lies in a control
 * that has a spoken name. A single text is the name itself, in other words.
 */
export const unsaid = (content: ReactNode, name: string) => {
  const texts = textsIn(content);
  if (texts.length < 2) return undefined;
  const said = wordsOf(name);
  // "min" is said with "minutes", but 1 isn't with 17.
  const isSaid = (word: string) =>
    said.some((other) => other === word || (/^\p{L}{3}/u.test(word) && other.startsWith(word)));
  const rest = texts.filter((text) => !wordsOf(text).every(isSaid));
  return rest.join(', ') || undefined;
};
