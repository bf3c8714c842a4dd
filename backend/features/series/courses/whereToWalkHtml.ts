/** Contains every HTML element that editors can use, so that developers can check how the app renders it. */
export const whereToWalkHtml = `<p>It moves your back with every step, a little to the left, a little to the right. In one trial, people who had just got over back pain and then took up regular walks stayed free of it for <strong>nearly twice as long</strong> as the others.</p>
<p>Ten minutes are a good beginning.</p>
<img src="/a-walk-around-the-block.webp" alt="Houses along a quiet street">
<h1>Where to go</h1>
<p>The best way is the one that begins at your door:</p>
<ul>
  <li>Around the block. Try it the other way round, and it’s a new one.</li>
  <li>To something small:
    <ul>
      <li>a tree that you’d like to know better</li>
      <li>a bakery
        <ul>
          <li>on Sundays, the one further away</li>
        </ul>
      </li>
    </ul>
    and back on the sunny side.
  </li>
  <li><p>Nowhere, for ten minutes.</p><p>Turn round when half of them are over.</p></li>
</ul>
<p>Germans even have a word for the walk after lunch. It’s <em lang="de">Verdauungsspaziergang</em>, and saying it is exercise as well.</p>
<h2>Three things for the way</h2>
<ol>
  <li>Let your arms swing.</li>
  <li>Look up now and then:
    <ol>
      <li>at the roofs</li>
      <li>at what is above them</li>
    </ol>
  </li>
  <li>Leave the phone in your pocket, <u>unless you take the next walk with us</u>.</li>
</ol>
<blockquote>I go out to think about a problem. When I’m back, I have forgotten which one.</blockquote>
<p>In Arabic, the same advice takes three words. “In movement there is blessing”:</p>
<p dir="rtl" lang="ar">في الحركة بركة</p>
<h3>In company, or in another way</h3>
<p><a href="mailto:?subject=A%20walk%20at%20noon">Ask a colleague along</a>, or find a group near you: Green Laces, <a href="tel:08081570170">0808 157 0170</a>, has slow ones &amp; fast ones, and <a href="https://greenlaces.example">a map of them</a>.<br />If walking is hard or isn’t how you get about, choose ten minutes of any movement that you enjoy. <a href="/explore">There are some in Explore</a>.</p>
<p><img src="/hand-on-heart.webp" alt="The sun goes down behind the hills" width="160" height="90"></p>`;
