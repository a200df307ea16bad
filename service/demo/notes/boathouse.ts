/** Shows most of what notes can hold. */
export const boathouseNotes = [
  '<p>Two days, <b>eleven pieces</b>, one photographer. Lucia wants <i>morning light</i> for everything that stands by the windows.</p>',
  '<p><img src="/pictures/boathouse.png" alt="The boathouse seen from the jetty" width="480" height="300"></p>',
  '<h2>Plan</h2>',
  '<table><thead><tr><th>When</th><th>What</th><th>Who</th></tr></thead><tbody>',
  '<tr><td>08:30</td><td>Unload the van, lay the rugs</td><td>Ellen, Aiko</td></tr>',
  '<tr><td>10:00</td><td>Reading chair, side table</td><td>Lucia</td></tr>',
  '<tr><td>13:00</td><td>Lunch on the jetty</td><td>All of us</td></tr>',
  '<tr><td>14:00</td><td>Sideboard, doors <u>open and closed</u></td><td>Priya</td></tr>',
  '</tbody></table>',
  '<h2>On the way there</h2>',
  '<ol><li>The gate code is at the caretaker’s, phone <a href="tel:+441632960118">01632 960118</a></li>',
  '<li>Park <s>behind</s> in front of the shed</li>',
  '<li>The floor is uneven: bring <ul><li>felt pads</li><li>thin wedges</li></ul></li></ol>',
  '<blockquote>If it rains, the roof leaks a little on the left. Nothing that a bucket can’t solve.</blockquote>',
  '<p><a href="https://example.com/boathouse">Floor plan and more pictures</a></p>',
].join('')
