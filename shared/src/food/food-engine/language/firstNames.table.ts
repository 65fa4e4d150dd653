/** Usual first names that are no food and no other word, without their accents. */
export const FIRST_NAMES = (
  'aaron adam alex alexander alice amanda amy andrew angela anna anne anthony ashley ben benjamin brandon brian carol ' +
  'charles charlotte chloe chris christopher claire cynthia dan daniel dave david deborah dennis donna edward elizabeth ' +
  'ella emily emma eric ethan eva gary george greg gregory hannah henry jacob jake james jason jeff jeffrey jen jennifer ' +
  'jeremy jerry jessica jim joe john jonathan joseph josh joshua julia julie justin karen kate kathleen katie kenneth ' +
  'kevin kimberly kyle larry laura leo liam linda lisa lucas lucy luke maria mary matt matthew maya megan melissa mia ' +
  'michael michelle mike nancy natalie nathan nicholas nick nicole nina noah oliver olivia patricia patrick paul peter ' +
  'rachel rebecca richard robert ryan sam samantha samuel sandra sara sarah sharon sophia sophie stephanie stephen steve ' +
  'steven susan thomas tim timothy tom tony tyler william zachary zoe ' +
  'alejandra alejandro ana andrea andres antonio camila carlos carmen cristina daniela diego elena fernanda fernando ' +
  'francisco gabriela hector isabel ivan javier jorge jose juan lucia luis manuel mariana marta martin mateo miguel oscar ' +
  'pablo paula pedro rafael raquel raul ricardo roberto sergio silvia sofia teresa tomas valeria veronica'
).split(' ');
