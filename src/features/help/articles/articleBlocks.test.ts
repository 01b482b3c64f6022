import { type ArticleBlock, articleBlocks } from './articleBlocks';

const paragraph = (text: string): ArticleBlock => ({ kind: 'paragraph', text });

test.each<[string, ArticleBlock[]]>([
  ['## Warm up\n\nFive minutes.', [{ kind: 'heading', text: 'Warm up' }, paragraph('Five minutes.')]],
  ['- Walk\n  - Swim', [{ kind: 'list', items: ['Walk', 'Swim'] }]],
  ['- Walk\nor swim', [paragraph('- Walk\nor swim')]],
  ['-Walk', [paragraph('-Walk')]],
  ['- Walk\n-', [paragraph('- Walk\n-')]],
  ['### Small\n\n#Tag', [paragraph('### Small'), paragraph('#Tag')]],
  ['## ', [paragraph('##')]],
  ['One\n \t\r\nTwo\n\n\nThree\n', [paragraph('One'), paragraph('Two'), paragraph('Three')]],
])('%j', (body, blocks) => expect(articleBlocks(body)).toEqual(blocks));
