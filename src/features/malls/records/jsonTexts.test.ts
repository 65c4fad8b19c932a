import { i18n } from '@/core/language/i18n'
import { getInfoByData, getInfoByLanguageData, getPhaseObjByData } from './jsonTexts'

test('reads what the files said, in the interface language', () => {
  i18n.locale = 'tc'
  const name = { en: 'Atrium', sc: '中庭', tc: '中庭大樓' }
  expect(getInfoByLanguageData(JSON.stringify(name))).toBe('中庭大樓')
  expect(getInfoByData('[null, "2811 0000"]')).toEqual(['2811 0000'])
  const phase = { phase_id: 3, phone: '2811 0000', phase_name: name }
  expect(getPhaseObjByData(JSON.stringify([phase]))).toEqual([
    { name: '中庭大樓', phone: '2811 0000', phaseId: 3 },
  ])
})

test.each(['', null, 'no JSON'])('a field that reads %j holds nothing', text => {
  expect(getInfoByLanguageData(text)).toBe('')
  expect(getInfoByData(text)).toEqual([])
  expect(getPhaseObjByData(text)).toEqual([])
})
