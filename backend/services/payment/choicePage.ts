import type { LangText } from '../../world/texts'
import { html, type Html } from '../pages/html'

type Choice = { value: string; label: LangText }

/**
 * A form whose buttons choose the result: the gateways' pages don't ask for a real card, but let a tester
 * decide.
 */
export function chooseFrom(
  choices: readonly Choice[],
  action: string,
  hidden: Record<string, string>,
  t: (text: LangText) => string,
): Html {
  return html`<form method="post" action="${action}" enctype="multipart/form-data">
    ${Object.entries(hidden).map(
      ([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`,
    )}
    ${choices.map(
      ({ value, label }) => html`<button name="choice" value="${value}">${t(label)}</button><br />`,
    )}
  </form>`
}
