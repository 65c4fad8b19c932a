import { useNavigation } from '@react-navigation/native'
import type { NativeStackNavigationProp } from '@react-navigation/native-stack'
import { i18n } from '@/core/language/i18n'
import type { ParamList } from '@/core/navigation'
import { urls } from '@/core/requests/urls'
import { buildSettings } from '@/core/settings/buildSettings'
import { HtmlContentView } from '@/ui/browser/HtmlContentView'
import { ListRow } from '@/ui/display/ListRow'
import { KitPiece, KitSection } from './KitSection'

const pages = {
  'Terms and conditions': urls.getTermAndConditionUrl('eng'),
  'Stamp card, signs the member in': buildSettings.STAMP_URL,
  'Cinema, without web-back button': buildSettings.VESK_URL,
}

/** Like a service's text, with styles that the app's replace. */
const terms = `<h2>How to take part</h2>
<p style="font: 12px Arial; color: navy">Spend <b>HK$800</b> in one day at Solane Place and take home a small potted fir.</p>
<ul><li>Up to three receipts of the same day count.</li><li>One fir for each member, while stocks last.</li></ul>
<table width="900"><tr><th>Gold</th><td>Two firs</td></tr><tr><th>Silver</th><td>One fir</td></tr></table>
<p>See the <a href="LINK">terms of the offer</a> or call 3555 0105.</p>`

export function BrowserSection() {
  const navigation = useNavigation<NativeStackNavigationProp<ParamList>>()
  const webUrl = urls.getRegistrationUrl(i18n.locale)
  const title = i18n.t('txt_new_registration')
  return (
    <KitSection title="Web pages" note="in the app">
      <KitPiece name="Browser" note="routes Browser and LoginBrowser" isFramed>
        {Object.entries(pages).map(([name, address]) => (
          <ListRow
            key={name}
            title={name}
            onPress={() => navigation.navigate('Browser', { title: name, webUrl: address })}
          />
        ))}
        <ListRow
          title="Registration"
          isLast
          onPress={() => navigation.navigate('LoginBrowser', { title, webUrl })}
        />
      </KitPiece>
      <KitPiece name="HtmlContentView" note="at the height of its content">
        <HtmlContentView content={terms.replace('LINK', webUrl)} />
      </KitPiece>
    </KitSection>
  )
}
