import { parse } from '@babel/parser';
import type { Node } from '@babel/types';
import { placeholdersOf, type Texts } from './catalogueFaults';

type AskedText = { key: string; line: number; values?: string[] };

const isNode = (value: unknown): value is Node =>
  typeof value === 'object' && value !== null && 'type' in value;

/** The keys that an expression can stand for, with * for each part that is only known while running. */
const writtenKeys = (node: Node | null | undefined): string[] => {
  switch (node?.type) {
    case 'StringLiteral':
      return [node.value];
    case 'TemplateLiteral':
      return [node.quasis.map((part) => part.value.cooked).join('*')];
    case 'ConditionalExpression':
      return [...writtenKeys(node.consequent), ...writtenKeys(node.alternate)];
    case 'LogicalExpression':
      return [...writtenKeys(node.left), ...writtenKeys(node.right)];
    case 'TSAsExpression':
    case 'TSSatisfiesExpression':
      return writtenKeys(node.expression);
    default:
      return [];
  }
};

/** The names of the values handed over, or nothing when they can't be read off the call. */
const writtenValues = (node: Node | null | undefined) => {
  if (!node) return [];
  if (node.type !== 'ObjectExpression') return undefined;
  const names = node.properties.map((property) =>
    property.type === 'ObjectProperty' && property.key.type === 'Identifier' ? property.key.name : undefined,
  );
  return names.every((name) => name !== undefined) ? names : undefined;
};

const askedBy = (node: Node, namespaces: Set<string>): AskedText[] => {
  const line = node.loc?.start.line ?? 0;
  if (node.type === 'CallExpression' && node.callee.type === 'Identifier') {
    if (!/^translate(Built)?$/.test(node.callee.name)) return [];
    const values = writtenValues(node.arguments[1]);
    return writtenKeys(node.arguments[0]).map((key) => ({ key, line, values }));
  }
  if (node.type === 'ObjectProperty' && node.key.type === 'Identifier' && node.key.name.endsWith('Key')) {
    const isTextKey = (key: string) => key.includes('.') && namespaces.has(key.split('.')[0] ?? '');
    return writtenKeys(node.value)
      .filter(isTextKey)
      .map((key) => ({ key, line }));
  }
  return [];
};

const allAsked = (value: unknown, namespaces: Set<string>): AskedText[] => {
  if (Array.isArray(value)) return value.flatMap((each) => allAsked(each, namespaces));
  if (!isNode(value)) return [];
  return [
    ...askedBy(value, namespaces),
    ...Object.values(value).flatMap((child) => allAsked(child, namespaces)),
  ];
};

const textFault = ({ key, line, values }: AskedText, english: Texts) => {
  if (key.includes('*')) {
    const pattern = new RegExp(`^${key.replaceAll('.', '\\.').replaceAll('*', '.+')}$`);
    return [...english.keys()].some((each) => pattern.test(each))
      ? undefined
      : `line ${line}: no text has a key like ${key}`;
  }
  const found = [key, `${key}_one`, `${key}_other`].filter((each) => english.has(each));
  if (found.length === 0) return `line ${line}: no text has the key ${key}`;
  const needed = new Set(found.flatMap((each) => placeholdersOf(english.get(each) ?? '')));
  if (english.has(`${key}_other`)) needed.add('count');
  const missing = values ? [...needed].filter((name) => !values.includes(name)) : [];
  return missing.length > 0 ? `line ${line}: ${key} also needs ${missing.join(', ')}` : undefined;
};

/**
 * What a source file asks for in vain: keys without a text, whether written out, put together from a value
 * or held in a table's `…Key`, and placeholders that a call leaves without a value.
 */
export const askedTextFaults = (source: string, fileName: string, english: Texts): string[] => {
  const plugins = fileName.endsWith('x') ? (['typescript', 'jsx'] as const) : (['typescript'] as const);
  const { program } = parse(source, { sourceType: 'module', plugins: [...plugins] });
  const namespaces = new Set([...english.keys()].map((key) => key.split('.')[0] ?? ''));
  return allAsked(program, namespaces)
    .map((asked) => textFault(asked, english))
    .filter((fault) => fault !== undefined);
};
