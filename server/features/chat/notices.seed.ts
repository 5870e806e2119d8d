/*
 * Fills the notices table with 25 notices, from today backwards, going through the office's texts
 * again when they run out.
 */
import { employees } from '../../common/people/people'
import { momentOn } from '../../common/seeding/moments'
import { addDays, dayText, type Seeding } from '../../core'
import { officeNotices } from './chat-talk'
import { notices, type OfficeNotice } from './notices'

/** Two pages; the last three days' are still unread. */
function seedNotices({ random, now, empty }: Seeding): Omit<OfficeNotice, 'id'>[] {
  if (empty) return []
  const [writer] = employees.all()
  const everybody = employees.all().map((one) => one.id)
  return Array.from({ length: 25 }, (_, index) => {
    const { title, text, grade } = officeNotices[index % officeNotices.length]!
    // The first two are from today, the third is 6 days old, the fourth 9 and the last 72.
    const ago = index < 2 ? 0 : index * 3
    // Copied for each list below, as readers are later pushed into them one by one and a shared
    // array would change for all notices.
    const seen = index < 3 ? [] : everybody
    return {
      title,
      content: text,
      grade,
      endTime: `${dayText(addDays(now, 3 - ago))} 18:00`,
      createBy: writer!.id,
      createTime: momentOn(now, ago, random),
      readBy: [...seen],
      receivedBy: [...seen],
    }
  })
}

notices.seed(seedNotices)
