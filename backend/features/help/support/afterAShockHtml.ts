/** Contains every HTML element that editors can use, so that developers can check how the app renders it. */
export const afterAShockHtml = `<p>For the days after an accident, an assault, a robbery or a sudden death, whether it happened <em>to you</em> or <em>in front of you</em>.</p>
<ul>
  <li>Practical support for you and for those who were there with you.</li>
  <li>What is usual in the first weeks:
    <ul>
      <li>bad dreams, and pictures that come back</li>
      <li>being startled by small things
        <ul>
          <li>a door, a siren, a smell</li>
        </ul>
      </li>
    </ul>
    and when to see a doctor.
  </li>
  <li><p>Nobody has to tell what happened before they want to.</p><p>You can begin with how you slept.</p></li>
</ul>
<p><strong>If you are hurt or in danger, call your local emergency number first.</strong></p>
<h2>When it all comes back</h2>
<p>Look around, wherever you are. Say it aloud if you can:</p>
<img src="/five-things-you-can-see.webp" alt="Five things on a window sill">
<ol>
  <li>five things that you see</li>
  <li>four that you hear</li>
  <li>three that you can touch</li>
</ol>
<blockquote>It’s over. I’m here, and I’m safe now.</blockquote>
<h3>For managers</h3>
<p>You can ask for somebody to come to the workplace, on the same day if need be. Write to <a href="mailto:incidents@heronmere.example">incidents@heronmere.example</a> or call <a href="tel:08081570143">0808 157 0143</a>.<br />We have <a href="https://heronmere.example/after-a-shock">a page to print &amp; hang up</a>, and in the app <a href="/explore">there are shorts</a> that help people to <u>calm down</u>.</p>
<p>Counsellors speak many languages. If you need one in sign language, ask for a <span lang="de">Gebärdensprachdolmetscherin</span> in Germany.</p>
<p dir="rtl" lang="ar">يمكنك أيضًا التحدث إلينا بالعربية.</p>
<p><img src="/hand-on-heart.webp" alt="The sun goes down behind the hills" width="160" height="90"></p>`;
