import { measure } from '../../core'
import { employees } from './people'

/** People who came, booked to themselves and to whoever recruited them. */
measure('joined', { of: employees, at: (one) => one.joinDate, who: (one) => one.id })
measure('recruited', { of: employees, at: (one) => one.joinDate, who: (one) => one.masterId })
