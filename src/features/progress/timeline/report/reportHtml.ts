import type { JourneyReport } from '../../../../api/progress/timeline';
import { translate } from '../../../../i18n/translate';
import { evidenceLabel, isMeasured } from '../timelineFormat';
import { generatedLine, reportTitle } from './reportText';

/** Enough between tags. Nothing that was written by anybody may stand within one. */
const esc = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;');

/** Dark on white, whatever the app's theme: paper has none. */
const STYLE = `
@page { margin: 32px 0; }
body { margin: 0 32px; font-family: -apple-system, system-ui, "Segoe UI", Roboto, sans-serif; line-height: 1.45; color: #18181b; }
h1 { margin: 0; font-size: 24px; }
.sub { margin: 4px 0 16px; color: #52525b; }
.summary { padding: 12px 16px; border: 1px solid #2563eb; border-radius: 10px; font-weight: 600; }
section { margin-top: 12px; padding: 12px 16px; border: 1px solid #e4e4e7; border-radius: 10px; page-break-inside: avoid; }
h2 { margin: 0 0 8px; font-size: 14px; color: #2563eb; }
ul { margin: 0; padding-left: 18px; }
li { font-size: 13px; }
.tag { margin-left: 4px; padding: 1px 6px; border-radius: 4px; font-size: 10px; }
.measured { background: #d1fae5; color: #065f46; }
.estimated { background: #fef3c7; color: #92400e; }
.muted, .disc { font-size: 11px; color: #71717a; }
`;

type Section = JourneyReport['sections'][number];

const lineHtml = ({ text, evidence }: Section['lines'][number]) => {
  const kind = isMeasured(evidence) ? 'measured' : 'estimated';
  return `<li>${esc(text)} <span class="tag ${kind}">${esc(evidenceLabel(evidence))}</span></li>`;
};

const sectionHtml = ({ title, lines, emptyNote }: Section, index: number) => {
  const heading = translate('ui.lib.timelineFormat.sectionHeading', { number: index + 1, title });
  const content = lines.length
    ? `<ul>${lines.map(lineHtml).join('\n')}</ul>`
    : `<p class="muted">${esc(emptyNote)}</p>`;
  return `<section><h2>${esc(heading)}</h2>\n${content}</section>`;
};

/** The report as it is printed. */
export const reportHtml = (report: JourneyReport) => `<!DOCTYPE html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width,initial-scale=1">
<title>${esc(reportTitle())}</title>
<style>${STYLE}</style>
</head>
<body>
<h1>${esc(reportTitle())}</h1>
<div class="sub">${esc(translate('ui.lib.timelineFormat.reportSubtitle'))}<br>${esc(generatedLine(report))}</div>
<div class="summary">${esc(report.summaryTitle)}</div>
${report.sections.map(sectionHtml).join('\n')}
<p class="disc">${esc(translate('ui.lib.timelineFormat.evidenceNote'))}</p>
<p class="disc">${esc(report.disclaimer)}</p>
</body>
</html>`;
