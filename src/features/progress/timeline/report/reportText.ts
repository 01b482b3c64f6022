import type { JourneyReport } from '../../../../api/progress/timeline';
import { translate } from '../../../../i18n/translate';
import { BRAND_NAME } from '../../../../lib/brand';
import { fmtDate, isMeasured } from '../timelineFormat';

export const reportTitle = () => translate('ui.lib.timelineFormat.reportTitle', { brand: BRAND_NAME });

export const generatedLine = ({ generatedAt, periodStart, periodEnd }: JourneyReport) =>
  translate('ui.lib.timelineFormat.reportGenerated', {
    generated: fmtDate(generatedAt),
    start: fmtDate(periodStart),
    end: fmtDate(periodEnd),
  });

/** The report as people send it. */
export const reportShareText = (report: JourneyReport) =>
  [
    reportTitle(),
    report.summaryTitle,
    generatedLine(report),
    '',
    ...report.sections.flatMap(({ title, lines, emptyNote }, index) => [
      translate('ui.lib.timelineFormat.sectionLine', { number: index + 1, title }),
      ...(lines.length
        ? lines.map(({ text, evidence }) => {
            const tag = isMeasured(evidence) ? 'measuredTag' : 'estimatedTag';
            return `  - ${text} ${translate(`ui.lib.timelineFormat.${tag}`)}`;
          })
        : [`  ${emptyNote}`]),
      '',
    ]),
    report.disclaimer,
  ].join('\n');
