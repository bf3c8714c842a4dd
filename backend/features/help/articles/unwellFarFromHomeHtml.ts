import { helplineHtmlByName } from './helplineHtmlByName';

/** Contains every HTML element that editors can use, so that developers can check how the app renders it. */
export const unwellFarFromHomeHtml = `<p><strong>Call the local emergency number if a life is in danger.</strong> Hotels, taxi drivers and shops know it, and most people will dial it for you.</p>
<p>Being ill, frightened or simply at the end of your strength is harder <em>where nobody knows you</em>. You don’t have to finish the trip first.</p>
<img src="/night-train-north.webp" alt="A train crosses the hills at night, with light in its windows">
<h2>In the first hour</h2>
<ol>
  <li>Sit down somewhere safe, and drink some water.</li>
  <li>Tell one person where you are:
    <ul>
      <li>somebody at home, even if it’s late there</li>
      <li>the people you travel with
        <ul>
          <li>You needn’t say why. “I’m not well” is enough.</li>
        </ul>
      </li>
    </ul>
    or ask at the front desk for somebody to stay with you.
  </li>
  <li><p>Find your papers.</p><p>In Germany, for example, a doctor will ask for your <em lang="de">Krankenversicherungskarte</em>, the card of your health insurance.</p></li>
</ol>
<h2>Who can help from far away</h2>
<ul>
  <li>${helplineHtmlByName.lanternside}, also answers calls from abroad.</li>
  <li>Your employer’s travel desk changes tickets and finds doctors: <a href="mailto:travel@harbourpine.example">travel@harbourpine.example</a></li>
  <li>With Tevoli you can <a href="/talk">talk to somebody by video</a>, wherever you are.</li>
  <li>Your embassy helps if you lose your passport or are in hospital. <a href="https://embassies.example/find">Find the nearest one</a>.</li>
</ul>
<h3>If you don’t speak the language</h3>
<p>Show somebody this page. It says: “I need a doctor. Please help me.”</p>
<p lang="fr">J’ai besoin d’un médecin. Aidez-moi, s’il vous plaît.</p>
<p dir="rtl" lang="ar">أحتاج إلى طبيب. ساعدوني من فضلكم.</p>
<p dir="rtl" lang="he">אני צריך רופא. בבקשה תעזרו לי.</p>
<h2>Before you fly home</h2>
<p>Ask a doctor whether you are fit to travel.<br />Take your medicines &amp; prescriptions in your hand luggage.<br />Keep every receipt: most insurers pay within 30&nbsp;days.</p>
<blockquote>I was ashamed to go home early. My manager only asked whether somebody would pick me up.</blockquote>
<p><img src="/a-walk-around-the-block.webp" alt="Houses along a quiet street" width="240" height="135"></p>
<p>Once you are back, <u>take a day to arrive</u>, and tell somebody how it was.</p>`;
